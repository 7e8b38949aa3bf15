namespace Vesk.Contract;

/// <summary>The server is under maintenance.</summary>
public class ZRAPIMaintenanceException() : ZRAPIException(ERROR_CODE.Maintenance, "サーバメンテナンス中です");
