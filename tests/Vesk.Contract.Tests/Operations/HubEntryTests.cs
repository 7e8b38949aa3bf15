/*
 * Checks that a class marked with HubEntry has a public method named after each hub operation.
 * SomeHub writes only Answer by hand: a call to GetStadiumDetailData arrives there with its
 * operation and request, which it keeps for the test to read.
 */
namespace Vesk.Contract.Tests.Operations;

public class HubEntryTests
{
    [Fact]
    public async Task A_hub_has_a_public_method_for_each_operation()
    {
        var hub = new SomeHub();

        await hub.GetStadiumDetailData(new RequestInfo { RequestCount = 3 });

        Assert.Equal(("GetStadiumDetailData", 3), (hub.Asked!.Name, hub.Request!.RequestCount));
        Assert.All(HubMethodOperations.All, operation => Assert.NotNull(typeof(SomeHub).GetMethod(operation.Name)));
    }
}

[HubEntry(typeof(IHubMethod))]
public partial class SomeHub
{
    public Operation<IHubMethod>? Asked { get; private set; }

    public RequestInfo? Request { get; private set; }

    private partial Task<WssrResponse> Answer(Operation<IHubMethod> operation, RequestInfo request)
    {
        (Asked, Request) = (operation, request);
        return Task.FromResult(new WssrResponse());
    }
}
