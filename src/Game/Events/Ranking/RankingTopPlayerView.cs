namespace Pallmere.Game.Events;

/// <summary>A place on the podium of a ranking of players. The screen of the ranking fills it.</summary>
public sealed class RankingTopPlayerView : Component
{
    [UiRef] public Label PlayerName = null!;
    [UiRef] public Label Score = null!;
    [UiRef] public Image PlayerPortrait = null!;
    [UiRef] public ZoneTypeImage RewardImage = null!;
    [UiRef] public TooltipSource RewardTooltip = null!;
    [UiRef] public ZoneTypeImage ProgressImage = null!;
}
