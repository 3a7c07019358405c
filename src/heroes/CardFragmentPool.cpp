/*
 * Sets up the pool of hero fragments behind its DataPool reference.
 */
#include "heroes/CardFragmentPool.h"

const PoolOf cardFragmentPool(DataPool::m_CardFragmentPool);
