/*
 * Base for tables read from text: a loader overrides DispData, which does nothing by itself, and
 * can fill m_aDataPool, to which the public lookups pass straight on.
 */
#pragma once
#include <string_view>

#include "framework/core/zqBasePool.h"

// Rows that a loader reads from a text.
template <class Record>
class BaseSC {
public:
    explicit BaseSC(std::string strRegDTName) : m_aDataPool(std::move(strRegDTName)) {}
    virtual ~BaseSC() = default;

    virtual void DispData(std::string_view /*ppSQL*/) {}

    int FindIndex(int iId) const { return m_aDataPool.f_FindIndex(iId); }
    int f_Count() const { return m_aDataPool.f_Count(); }
    const std::string& m_strRegDTName() const { return m_aDataPool.m_strRegDTName; }

protected:
    zqBasePool<Record> m_aDataPool;
};
