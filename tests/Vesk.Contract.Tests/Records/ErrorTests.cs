/*
 * Checks which exception a failed answer throws, over REST and over the hub, and what counts as
 * failed in each. The two differ both in their sign of failure and in the type for some codes.
 */
namespace Vesk.Contract.Tests.Records;

public class ErrorTests
{
    /// <summary>
    /// Assert.Throws wants the exact type, so a derived exception doesn't pass. AuthenticationError
    /// has its own type over REST only, and AccessTokenError over the hub only; each is plainly
    /// fatal on the other way.
    /// </summary>
    [Theory]
    [InlineData(ERROR_CODE.Maintenance, typeof(ZRAPIMaintenanceException), typeof(ZRAPIMaintenanceException))]
    [InlineData(ERROR_CODE.AuthenticationError, typeof(ZRAPIAuthenticationException), typeof(ZRAPIFatalException))]
    [InlineData(ERROR_CODE.AccessTokenError, typeof(ZRAPIFatalException), typeof(ZRAPIAccessTokenException))]
    [InlineData((ERROR_CODE)0xC0000007, typeof(ZRAPIFatalException), typeof(ZRAPIFatalException))]
    [InlineData((ERROR_CODE)0x40000007, typeof(ZRAPIWarningException), typeof(ZRAPIWarningException))]
    [InlineData(ERROR_CODE.UnknownStadium, typeof(ZRAPIException), typeof(ZRAPIException))]
    public void A_failed_answer_throws_what_its_code_means(ERROR_CODE code, Type overRest, Type overHub)
    {
        var rest = Assert.Throws(overRest, new RestResponse { ErrorCode = code }.ThrowIfFailed);
        var hub = Assert.Throws(overHub, new WssrResponse { ErrorCode = code, Status = false }.ThrowIfFailed);

        Assert.Equal((code, code), (((ZRAPIException)rest).APIErrorCode, ((ZRAPIException)hub).APIErrorCode));
    }

    [Fact]
    public void Rest_answers_succeed_by_their_code_and_hub_answers_by_their_status()
    {
        new RestResponse { Status = false }.ThrowIfFailed();
        // Doesn't throw despite its code, as a new hub answer starts with a good status.
        new WssrResponse { ErrorCode = ERROR_CODE.Error }.ThrowIfFailed();
        Assert.Throws<ZRAPIException>(new WssrResponse { Status = false }.ThrowIfFailed);
    }

    [Fact]
    public void A_fatal_or_warning_exception_needs_such_a_code()
    {
        // The constructors refuse a code that isn't of their own kind.
        Assert.Throws<ArgumentException>(() => new ZRAPIFatalException(ERROR_CODE.UserNameTooLong, "too long"));
        Assert.Throws<ArgumentException>(() => new ZRAPIWarningException(ERROR_CODE.UserInvalid, "invalid"));
    }
}
