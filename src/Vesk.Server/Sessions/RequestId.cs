namespace Vesk.Server;

/// <summary>Identifies a request. It stays the same when a client repeats the request.</summary>
/// <param name="Caller">The access token, or the terminal key before there is one.</param>
readonly record struct RequestId(Ulid Caller, string Number);
