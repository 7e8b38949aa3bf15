/*
 * Calls the task-returning operations of ZRConnectionManager by reflection, save three that are
 * left out by name. The first pass runs against the server and stores the answers; the second runs
 * with the server stopped and reads them back. Both passes use the same arguments, partly taken
 * from real data by FindArguments and otherwise made up by Argument from the parameter's default
 * or type. A new operation is therefore covered without a change here, unless it needs a special
 * argument.
 */
using System.Reflection;
using Vesk.Api;
using Vesk.Api.Rest;
using Vesk.Contract;

namespace Vesk.Tests.Api;

public sealed class OperationTests : ConnectedTest
{
    /// <summary>By the names of parameters: what the server would have to refuse otherwise.</summary>
    Dictionary<string, object> arguments = [];

    [Fact]
    public void Every_operation_gets_a_typed_answer_also_from_a_file_once_it_is_stored()
    {
        Connect();
        // Needs the server, and fills the table before the first operation is called.
        arguments = FindArguments();
        SystemSetting.IsLocalSaveMode = true;
        Assert.All(Operations(), Call);

        // From here on an answer can only come from what the first pass stored.
        Server.Stop();
        SystemSetting.IsLocalProcessMode = true;
        Assert.All(Operations(), Call);
        Assert.Equal(UserConfig.UserKey, Await(Manager.GetUserDetail())!.Key);
        StepUntil(() => Locks == 0);
        Assert.Empty(Errors);
    }

    public override void Dispose()
    {
        // Both switches are static and would otherwise carry over into later tests.
        SystemSetting.IsLocalSaveMode = SystemSetting.IsLocalProcessMode = false;
        base.Dispose();
    }

    void Call(MethodInfo operation)
    {
        var call = (Task)operation.Invoke(Manager, [.. operation.GetParameters().Select(Argument)])!;
        Await(call);
        // The type of the answer differs between operations, so Result is read by reflection; a
        // null answer fails the test.
        Assert.NotNull(call.GetType().GetProperty("Result")?.GetValue(call));
    }

    /// <summary>The one that sends the user back to the set-up comes last.</summary>
    static IEnumerable<MethodInfo> Operations() => typeof(ZRConnectionManager)
        .GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
        .Where(method => method.ReturnType.IsAssignableTo(typeof(Task)))
        .Where(method => method.Name is not (nameof(ZRConnectionManager.DummySnsAuth) or nameof(ZRConnectionManager.FindMaintenance)
            or nameof(ZRConnectionManager.GetRestDomainUrl)))
        .OrderBy(method => method.Name is nameof(ZRConnectionManager.TestUserResetSetup) or nameof(ZRConnectionManager.FinishTutorial));

    /// <summary>
    /// The order of the arms counts: a name in the table wins over a default value, and a default
    /// of null falls through to the type. An optional string without an entry thus becomes "A", and
    /// an int without a default becomes 1.
    /// </summary>
    object? Argument(ParameterInfo parameter) => parameter switch
    {
        _ when arguments.TryGetValue(parameter.Name!, out var argument) => argument,
        { HasDefaultValue: true, DefaultValue: { } value } => value,
        { ParameterType.IsArray: true } => Array.CreateInstance(parameter.ParameterType.GetElementType()!, 0),
        _ when parameter.ParameterType == typeof(string) => "A",
        _ when parameter.ParameterType == typeof(int) => 1,
        _ => Activator.CreateInstance(parameter.ParameterType)
    };

    Dictionary<string, object> FindArguments()
    {
        var user = Await(Manager.GetUserDetail())!;
        var player = Await(MasterData.GetMasterList<MD_PlayerMaster>(0, 1)).Masters[0];
        var skill = Await(MasterData.GetMasterList<MD_SpecialSkillMaster>(0, 1)).Masters[0];
        // One master id holds three numbers, which operations take as separate arguments.
        var (team, person, card) = Base40.DeconvertCodeNum2(player.MasterId);
        return new()
        {
            ["userKey"] = user.Key,
            ["userId"] = user.Id,
            ["stadiumKey"] = user.HomeStadium!.StadiumKey,
            ["position"] = POSITION_ID.CB,
            ["friendId"] = player.MasterId,
            ["teamId"] = team,
            ["basePlayerId"] = person,
            ["playerId"] = card,
            ["specialSkillId"] = skill.SkillId,
            ["baseId"] = skill.SkillBaseId,
            ["power"] = skill.Power,
            ["present"] = new PresentItemBase { Type = PRESENT_TYPE.FreeCoin, Number = 1 }
        };
    }
}
