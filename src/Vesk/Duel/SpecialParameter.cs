using Vesk.Contract;

namespace Vesk.Duel;

/// <summary>The special skill that a footballer has in each colour; null where there is none.</summary>
public sealed record SpecialParameter(MD_SpecialSkillBaseMaster? Red = null, MD_SpecialSkillBaseMaster? Blue = null, MD_SpecialSkillBaseMaster? Yellow = null);
