namespace Vesk.Contract;

/// <summary>Names a stadium without describing it.</summary>
public partial class StadiumSimpleInfo : StadiumCoreBase;
