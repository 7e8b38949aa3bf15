/*
 * Asks for the chat summary around one position, with a separate search range for each of the two
 * chats.
 */
namespace Vesk.Contract;

public partial class ChatInformationRequest
{
    [Key("home_stadium_distance")] public CHAT_FIND_DISTANCE HomeStadiumDistance { get; set; }
    [Key("support_term_distance")] public CHAT_FIND_DISTANCE SupportTeamDistance { get; set; }
    [Key("lat")] public double Latitude { get; set; }
    [Key("lon")] public double Longitude { get; set; }
}
