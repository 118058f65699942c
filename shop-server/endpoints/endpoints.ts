import type { Endpoints } from '../Call.ts'
import { accountEndpoints } from './accountEndpoints.ts'
import { cartEndpoints } from './cartEndpoints.ts'
import { catalogueEndpoints } from './catalogueEndpoints.ts'
import { checkoutEndpoints } from './checkoutEndpoints.ts'
import { collectionEndpoints } from './collectionEndpoints.ts'
import { communityEndpoints } from './communityEndpoints.ts'
import { complaintEndpoints } from './complaintEndpoints.ts'
import { contentEndpoints } from './contentEndpoints.ts'
import { debugEndpoints } from './debugEndpoints.ts'
import { discussionEndpoints } from './discussionEndpoints.ts'
import { documentEndpoints } from './documentEndpoints.ts'
import { orderEndpoints } from './orderEndpoints.ts'
import { productEndpoints } from './productEndpoints.ts'
import { questionEndpoints } from './questionEndpoints.ts'
import { sessionEndpoints } from './sessionEndpoints.ts'

/** Of two paths that both fit, the one that stands first here answers. */
export const endpoints: Required<Endpoints> = {
  ...sessionEndpoints,
  ...accountEndpoints,
  ...collectionEndpoints,
  ...cartEndpoints,
  ...checkoutEndpoints,
  ...orderEndpoints,
  ...documentEndpoints,
  ...complaintEndpoints,
  ...catalogueEndpoints,
  ...productEndpoints,
  ...contentEndpoints,
  ...communityEndpoints,
  ...discussionEndpoints,
  ...questionEndpoints,
  ...debugEndpoints,
}
