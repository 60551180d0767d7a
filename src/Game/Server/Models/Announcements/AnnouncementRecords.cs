namespace Pallmere.Game.Server;

public sealed record GetAllPlayerAnnouncements() : ServerRequest("/pallmere/announcement");

/// <summary>Two answers with the same news are equal, whatever their order is.</summary>
public readonly record struct GetAllPlayerAnnouncementsResponse
{
    public IReadOnlyList<AnnouncementDTO> Announcements { get => field ?? []; init; }

    public bool Equals(GetAllPlayerAnnouncementsResponse other) => Texts().SetEquals(other.Texts());

    public override int GetHashCode() => Texts().Count;

    private HashSet<string> Texts() => [.. Announcements.Select(announcement => PallmereJsonConvert.SerializeObject(announcement))];
}

public enum AnnouncementType
{
    Info = 0,
    Important = 1,
    Warning = 2,
}

/// <summary>A piece of news as the server sends it, in all languages.</summary>
public sealed record AnnouncementDTO
{
    public int Id { get; init; }
    public string? AssetId { get; init; }
    public DateTime AnnouncedAt { get; init; }
    public AnnouncementType Type { get; init; }

    /// <summary>The platforms for which the news are intended. An empty list means all of them.</summary>
    public IReadOnlyList<string> Platforms { get => field ?? []; init; }
    public DateTime? ValidFrom { get; init; }
    public DateTime? ValidUntil { get; init; }
    public string? GiftDefinitionId { get; init; }
    public bool Priority { get; init; }
    public bool ShowBadgeNotification { get; init; }
    public string? BannerAssetId { get; init; }
    public string? ImageAssetId { get; init; }
    public bool ImageAboveText { get; init; }
    public IReadOnlyList<TargetFilterValueDTO> Filters { get => field ?? []; init; }

    /// <summary>The texts by the name of a <see cref="Locale"/>.</summary>
    public Dictionary<string, AnnouncementLocaleDTO>? Locales { get; init; }
}

public readonly record struct TargetFilterValueDTO(string Type, string? Value);

public readonly record struct AnnouncementLocaleDTO(
    string Header, string? Description, string Body, string? ButtonText, string? ButtonLink, string Locale);

/// <summary>A piece of news in the player's language.</summary>
public sealed record AnnouncementVO(
    int Id, string Header, string Body, string? AssetId, string? ButtonText, string? ButtonLink, string Locale, DateTime CreationDate,
    IReadOnlyList<string> Platforms, bool HideNotificationBadge, bool IsPriority);

/// <summary>Published when the server has sent new or changed news for this player.</summary>
public readonly record struct AnnouncementReceivedEvent(AnnouncementVO AnnouncementVO) : IMessage;

public readonly record struct AnnouncementDeletedEvent(int AnnouncementId) : IMessage;
