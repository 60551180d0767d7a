namespace Pallmere.Game.Events;

/// <summary>A place on the podium of a ranking of guilds.</summary>
public sealed class RankingTopTeamView : Component
{
    [UiRef] public Label TeamName = null!;
    [UiRef] public Label Score = null!;
    [UiRef] public GuildBannerImage TeamBanner = null!;
    [UiRef] public ZoneTypeImage RewardImage = null!;
    [UiRef] public TooltipSource RewardTooltip = null!;
}
