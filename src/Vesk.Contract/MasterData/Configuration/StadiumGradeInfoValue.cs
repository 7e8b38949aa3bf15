namespace Vesk.Contract;

/// <summary>The stadium levels that make up one grade.</summary>
public partial class StadiumGradeInfoValue
{
    [Key("grade")] public int GradeLevel { get; set; }
    [Key("start")] public int StartLevel { get; set; }
    [Key("end")] public int EndLevel { get; set; }
}
