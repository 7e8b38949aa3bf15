/*
 * Proves in memory that proxies and operation lists agree on names, arguments and results. CallAll
 * gives a proxy a Loopback, which finds the operation by its name and runs it against a Recorder;
 * the Recorder keeps the last call and answers a sample, which travels back as bytes. Sample makes
 * equal values for equal types, so the expected side is simply made again. Messages of the server
 * run the other way and have no result, so they are tested apart.
 */
using System.Reflection;

namespace Vesk.Contract.Tests.Operations;

/// <summary>What the calling end packs, the answering end unpacks.</summary>
public class BothEndsTests
{
    [Fact]
    public Task Connection() => CallAll(ConnectionOperations.All, caller => new ConnectionProxy(caller));

    [Fact]
    public Task MasterData() => CallAll(MasterDataOperations.All, caller => new MasterDataProxy(caller));

    [Fact]
    public Task Terminal() => CallAll(TerminalOperations.All, caller => new TerminalProxy(caller));

    [Fact]
    public Task Other() => CallAll(OtherOperations.All, caller => new OtherProxy(caller));

    [Fact]
    public Task Tutorial() => CallAll(TutorialOperations.All, caller => new TutorialProxy(caller));

    [Fact]
    public Task Hub() => CallAll(HubMethodOperations.All, caller => new HubMethodProxy(caller));

    [Fact]
    public async Task Messages_of_the_server()
    {
        var receiver = DispatchProxy.Create<IHubReceiver, Recorder>();
        var sent = new List<(string Name, byte[] Payload)>();
        var server = new HubReceiverProxy((name, payload) => sent.Add((name, payload)));
        server.UpdateMasterDatas();
        server.StadiumInformationUpdate((Ulid)Sample.Of(typeof(Ulid)));
        // Payloads written by hand: no bytes must do for a message without arguments, and two zero
        // bytes must be heard as Ulid.Empty.
        sent.Add(("UpdateMasterDatas", []));
        sent.Add(("StadiumInformationUpdate", [0, 0]));

        var heard = new List<object?>();
        foreach (var (name, payload) in sent)
        {
            await HubReceiverOperations.All.Single(o => o.Name == name).Run(receiver, payload);
            // Copied at once, because the receiver keeps only its last call and the next message
            // replaces it.
            heard.AddRange([name, .. ((Recorder)(object)receiver).Arguments]);
        }

        Assert.Equal(
            ["UpdateMasterDatas", "StadiumInformationUpdate", Sample.Of(typeof(Ulid)), "UpdateMasterDatas", "StadiumInformationUpdate", Ulid.Empty],
            heard);
    }

    [Fact]
    public void Rest_operations_have_a_path() =>
        Assert.Equal("/api/v1/tutorial/select_suppprt_team", TutorialOperations.SelectSuppprtTeam.Name);

    static async Task CallAll<T>(IReadOnlyList<Operation<T>> operations, Func<IOperationCaller, T> proxy)
        where T : class
    {
        var target = DispatchProxy.Create<T, Recorder>();
        var client = proxy(new Loopback<T>(operations, target));
        Assert.NotEmpty(operations);
        // Goes by the methods of the interface, so one that has no operation of its name fails in
        // the Single of Loopback.
        foreach (var method in typeof(T).GetMethods())
        {
            var arguments = method.GetParameters().Select(p => Sample.Of(p.ParameterType)).ToArray();

            var call = (Task)method.Invoke(client, arguments)!;
            await call;

            Assert.Equal(method.Name, ((Recorder)(object)target).Method);
            Assert.Equal(arguments, ((Recorder)(object)target).Arguments);
            // A plain Task has no result to compare. For the others the Recorder answered a sample
            // of the same type, so one made here must equal what came through the bytes.
            if (method.ReturnType != typeof(Task))
                Assert.Equal(Sample.Of(method.ReturnType.GenericTypeArguments[0]), call.GetType().GetProperty("Result")!.GetValue(call));
        }
    }

    /// <summary>A transport that runs the operation on the spot.</summary>
    sealed class Loopback<T>(IReadOnlyList<Operation<T>> operations, T target) : IOperationCaller
    {
        public Task Call(string operation, RequestParametersEncoder parameters) => Run(operation, parameters);

        public async Task<TResult?> Call<TResult>(string operation, RequestParametersEncoder parameters) =>
            ResultCodec.Unpack<TResult>(await Run(operation, parameters));

        /// <summary>
        /// Only the packed bytes pass from the caller to the target, so an argument that is lost in
        /// packing shows in the Recorder. Single also fails when two operations share a name.
        /// </summary>
        Task<byte[]?> Run(string operation, RequestParametersEncoder parameters) =>
            operations.Single(o => o.Name == operation).Run(target, parameters.CompressedBuffer);
    }

    /// <summary>Implements any operation interface: remembers the call and answers a sample.</summary>
    public class Recorder : DispatchProxy
    {
        public string? Method { get; private set; }

        public object?[] Arguments { get; private set; } = [];

        protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
        {
            Method = targetMethod!.Name;
            Arguments = args ?? [];
            if (targetMethod.ReturnType == typeof(void)) return null;
            if (targetMethod.ReturnType == typeof(Task)) return Task.CompletedTask;
            // The result type is known only at run time, so Task.FromResult is closed over it by
            // reflection; for Task<X> it returns a finished Task<X> that holds a sample of X.
            var result = targetMethod.ReturnType.GenericTypeArguments[0];
            return typeof(Task).GetMethod(nameof(Task.FromResult))!.MakeGenericMethod(result).Invoke(null, [Sample.Of(result)]);
        }
    }
}
