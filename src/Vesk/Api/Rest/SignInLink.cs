using System.Text.RegularExpressions;

namespace Vesk.Api.Rest;

/// <summary>A link by which the server signs a user in without asking anything.</summary>
static partial class SignInLink
{
    /// <summary>Returns the user's key, which is the same however often the link is followed.</summary>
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
