using System.Buffers;
using System.Diagnostics.CodeAnalysis;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.SignalR;
using Microsoft.AspNetCore.SignalR.Protocol;
using Microsoft.Extensions.Options;

namespace Vesk.Server;

/// <summary>
/// The MessagePack protocol, except that every call goes to the single method <see cref="GameHub.Call"/>, with its name as
/// the first argument. Otherwise SignalR would compile an entry point for each of 145 methods at every start, which takes
/// longer than everything else.
/// </summary>
sealed class SingleMethodProtocol : IHubProtocol
{
    readonly MessagePackHubProtocol protocol =
        new(Options.Create(new MessagePackHubProtocolOptions { SerializerOptions = Wire.Options }));

    public string Name => protocol.Name;

    public int Version => protocol.Version;

    public TransferFormat TransferFormat => protocol.TransferFormat;

    public bool IsVersionSupported(int version) => protocol.IsVersionSupported(version);

    public ReadOnlyMemory<byte> GetMessageBytes(HubMessage message) => protocol.GetMessageBytes(message);

    public void WriteMessage(HubMessage message, IBufferWriter<byte> output) => protocol.WriteMessage(message, output);

    public bool TryParseMessage(ref ReadOnlySequence<byte> input, IInvocationBinder binder, [NotNullWhen(true)] out HubMessage? message)
    {
        if (!protocol.TryParseMessage(ref input, RequestBinder.Instance, out message)) return false;
        if (message is InvocationMessage call)
            message = new InvocationMessage(call.InvocationId, nameof(GameHub.Call), [call.Target, .. call.Arguments]);
        return true;
    }

    /// <summary>Every call carries one request; clients send nothing else.</summary>
    sealed class RequestBinder : IInvocationBinder
    {
        public static readonly RequestBinder Instance = new();

        static readonly Type[] parameters = [typeof(RequestInfo)];

        public IReadOnlyList<Type> GetParameterTypes(string methodName) => parameters;

        public Type GetReturnType(string invocationId) => typeof(object);

        public Type GetStreamItemType(string streamId) => typeof(object);
    }
}
