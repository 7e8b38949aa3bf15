using System.Text.RegularExpressions;

namespace Vesk.Api.Rest;

/// <summary>A link by which the server signs a user in without asking anything.</summary>
static partial class SignInLink
{
    /// <summary>Gives the user's key, the same one however often the link has to be followed.</summary>
    public static async Task<Ulid> Follow(string address, CancellationToken end = default)
    {
        var answer = await Request.UntilAnswered(http => http.GetStringAsync(address, end), end).ConfigureAwait(false);
        return UlidText.TryParse(Key().Match(answer).Groups[1].ValueSpan, out var user)
            ? user
            : throw new ZRAPIAuthenticationException("The sign-in named no user.");
    }

    [GeneratedRegex("\"[Kk]ey\":\"(.+?)\"")]
    private static partial Regex Key();
}
