namespace Vesk.Api.Rest;

/// <summary>Rows of one table.</summary>
public sealed record MasterDataList<T>(long Version, T[] Masters);
