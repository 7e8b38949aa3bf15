/*
 * Numbers the languages of the client from 0; MAX repeats the highest, AR.
 */
namespace Vesk.Contract;

public enum LANG_CODE : short
{
    EN = 0,
    JA = 1,
    DE = 2,
    ES = 3,
    FR = 4,
    IT = 5,
    PT_BR = 6,
    ZH_TW = 7,
    AR = 8,
    MAX = AR,
}
