using System.Reflection;
using Vesk.Api;
using Vesk.App;

namespace Vesk.Tests.Api;

public sealed class OperationTests : ConnectedTest
{
    long userId;

    [Fact]
    public void Every_operation_gets_a_typed_answer_also_from_a_file_once_it_is_stored()
    {
        Connect();
        userId = Await(Manager.GetUserDetail())!.Id;
        SystemSetting.IsLocalSaveMode = true;
        Assert.All(Operations(), Call);

        Server.Stop();
        SystemSetting.IsLocalProcessMode = true;
        Assert.All(Operations(), Call);
        Assert.Equal(userId, Await(Manager.GetUserDetail())!.Id);
        StepUntil(() => Locks == 0);
        Assert.Empty(Errors);
    }

    public override void Dispose()
    {
        SystemSetting.IsLocalSaveMode = SystemSetting.IsLocalProcessMode = false;
        base.Dispose();
    }

    void Call(MethodInfo operation)
    {
        var call = (Task)operation.Invoke(Manager, [.. operation.GetParameters().Select(Argument)])!;
        Await(call);
        Assert.NotNull(call.GetType().GetProperty("Result")?.GetValue(call));
    }

    /// <summary>What sends the user back to his set-up comes last.</summary>
    static IEnumerable<MethodInfo> Operations() => typeof(ZRConnectionManager)
        .GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
        .Where(method => method.ReturnType.IsAssignableTo(typeof(Task)) && method.Name is not (nameof(ZRConnectionManager.DummySnsAuth) or nameof(ZRConnectionManager.FindMaintenance)))
        .OrderBy(method => method.Name is nameof(ZRConnectionManager.TestUserResetSetup) or nameof(ZRConnectionManager.FinishTutorial));

    object? Argument(ParameterInfo parameter) => parameter switch
    {
        { HasDefaultValue: true, DefaultValue: { } value } => value,
        { Name: "userKey" } => UserConfig.UserKey,
        { Name: "userId" } => userId,
        _ when parameter.ParameterType == typeof(string) => "A",
        _ when parameter.ParameterType == typeof(int) => 1,
        _ when parameter.ParameterType.IsArray => Array.CreateInstance(parameter.ParameterType.GetElementType()!, 0),
        _ => Activator.CreateInstance(parameter.ParameterType)
    };
}
