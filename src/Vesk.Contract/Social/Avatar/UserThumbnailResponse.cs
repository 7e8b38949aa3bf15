/*
 * Answers the upload of a thumbnail with an address.
 */
namespace Vesk.Contract;

public partial class UserThumbnailResponse : APIResponse
{
    [Key("url")] public string? url { get; set; }
}
