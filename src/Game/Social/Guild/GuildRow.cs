namespace Pallmere.Game.Social;

/// <summary>The data of a row about a guild or a member. Values that aren't set are hidden.</summary>
public sealed record GuildRow(string? Name)
{
    public long? Rank { get; init; }

    /// <summary>The position of the row in its section, beginning with 0. The first rows have their own colours.</summary>
    public int Place { get; init; }

    public GuildBannerIdViewData? Banner { get; init; }

    public string Detail { get; init; } = "";

    public GuildRole Role { get; init; }

    public long? Points { get; init; }

    /// <summary>The type of the points. Without it, the points are loyalty points.</summary>
    public Key PointsType { get; init; }

    /// <summary>Whether the row is about the player or the player's guild. Such a row can't be clicked.</summary>
    public bool IsOwn { get; init; }

    public Action<Rectangle>? OnClick { get; init; }

    public Action? OnView { get; init; }
}
