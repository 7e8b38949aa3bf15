namespace Vesk.Server;

/// <summary>Tells a request from all others. A client that sends it again means the same one.</summary>
/// <param name="Caller">The access token, or the terminal key before there is one.</param>
readonly record struct RequestId(Ulid Caller, string Number);
