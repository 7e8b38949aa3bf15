namespace Vesk.Contract;

/// <summary>Marks the rows of the master tables.</summary>
public interface IMasterDataInterface;
