/*
 * Holds the bodies for reading and saving a player; an update copies its five values when it is
 * built.
 */
namespace Tormel.Social.Profiles;

public sealed class PlayerRequest : SocialBaseData;

public sealed class PlayerUpdateRequest(Player player) : SocialBaseData
{
    public string PlayerName { get; } = player.PlayerName;
    public string ProfilePicture { get; } = player.ProfilePicture;
    public string Content { get; } = player.Content;
    public int Status { get; } = player.Status;
    public int Badge { get; } = player.Badge;
}
