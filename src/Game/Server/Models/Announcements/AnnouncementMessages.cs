namespace Pallmere.Game.Server;

/// <summary>The messages that the server sends by itself.</summary>
public static class AnnouncementMessages
{
    public readonly record struct AnnouncementAddedPush(AnnouncementDTO AnnouncementDTO);

    public readonly record struct AnnouncementUpdatedPush(AnnouncementDTO AnnouncementDTO);

    public readonly record struct AnnouncementRemovedPush(int AnnouncementId);
}
