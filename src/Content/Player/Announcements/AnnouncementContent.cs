namespace Pallmere.Content.Player;

internal static class AnnouncementContent
{
    /// <summary>The server's names for pictures, and the icons of the game. The first one is used for unknown names.</summary>
    private static readonly (string Name, string Icon)[] Pictures =
    [
        ("ICN_cm_news", "mail"), ("ICN_cm_flowers", "sunflower"), ("ICN_cm_gift", "gift"), ("ICN_cm_event", "calendar"),
        ("ICN_cm_winners", "trophy"), ("ICN_cm_maintenance", "hammer"), ("ICN_cm_warning", "bell"),
    ];

    public static void AddTo(ContentBuilder content) =>
        content.Services.AnnouncementIconService = new AnnouncementIconService { IconReferences = [.. Pictures.Select(Offer)] };

    private static AnnouncementIconService.Asset Offer((string Name, string Icon) picture)
    {
        var address = $"Announcements/{picture.Name}";
        Catalogue.Add(address, () => Icons.Find(picture.Icon)!);
        return new(picture.Name, new SpriteAssetReference { GUID = address });
    }
}
