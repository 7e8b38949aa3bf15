using System.Text.RegularExpressions;

namespace Vesk.Api.Rest;

/// <summary>A link by which the server signs a user in without asking anything.</summary>
static partial class SignInLink
{
    /// <summary>Gives the user's key.</summary>
    public static async Task<Ulid> Follow(string address)
    {
        try
        {
            var answer = await Web.Http.GetStringAsync(address).ConfigureAwait(false);
            return UlidText.TryParse(Key().Match(answer).Groups[1].ValueSpan, out var user)
                ? user
                : throw new ZRAPIAuthenticationException("The sign-in named no user.");
        }
        catch (Exception e) when (e is HttpRequestException or OperationCanceledException)
        {
            throw new ZRAPIConnectionError(e.Message, e);
        }
    }

    [GeneratedRegex("\"[Kk]ey\":\"(.+?)\"")]
    private static partial Regex Key();
}
