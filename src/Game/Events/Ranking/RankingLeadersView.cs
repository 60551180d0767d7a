/*
 * Fill shows the panel that belongs to the ranking's type and then writes its places from the
 * source's model, so they stay as they are until the next call. Names, scores and rewards are set
 * at once, while the portraits of the global ranking come one after another from an asynchronous
 * loop. Both share _fillings: each Fill raises it, and a loop that finds it changed gives up. The
 * portrait sprites are made here, so they are also destroyed here, before the global panel is
 * filled again and together with the view.
 */
namespace Pallmere.Game.Events;

/// <summary>Shows the best of a ranking beside its list: three players, three guilds, or the figure of the day's leader.</summary>
public sealed class RankingLeadersView : Component
{
    [Install] public ITextureGenerationService TextureGenerationService = null!;
    [Install] public IPallmereTooltipService PallmereTooltipService = null!;
    [UiRef] public SceneObject GlobalRankingTopPlayerVisualizationPanel = null!;
    [UiRef] public RankingTopPlayerView[] GlobalRankingTopPlayerViews = [];
    [UiRef] public SceneObject TeamRankingTopPlayerVisualizationPanel = null!;
    [UiRef] public RankingTopTeamView[] TeamRankingTopTeamViews = [];
    [UiRef] public SceneObject DailyRankingTopPlayerPanel = null!;
    [UiRef] public PlayerVisualizationView DailyRankingTopPlayerVisualization = null!;
    [UiRef] public Label DailyRankingTopPlayerName = null!;
    [UiRef] public Label DailyRankingTopPlayerScore = null!;
    [UiRef] public RewardRowView DailyRankingTopPlayerRewards = null!;
    [UiRef] public TimerWithColor DailyRankingTimer = null!;

    /// <summary>
    /// Identifies the latest call of Fill. It is only compared for equality, so its size has no
    /// meaning.
    /// </summary>
    private int _fillings;

    private static string Vacant => Loca.GetText("Events.Ranking.vacant");

    /// <summary>Shows the panel for a ranking. There is none for the group, and null hides all panels.</summary>
    public void ShowPanelOf(EventRankingType? type)
    {
        SceneObject.ActiveSelf = type is not (null or EventRankingType.Normal);
        GlobalRankingTopPlayerVisualizationPanel.ActiveSelf = type == EventRankingType.Global;
        DailyRankingTopPlayerPanel.ActiveSelf = type == EventRankingType.Daily;
        TeamRankingTopPlayerVisualizationPanel.ActiveSelf = type == EventRankingType.Team;
    }

    public void Fill(RankingSource source, EventRankingType type, Key progressKey)
    {
        // Raised for any type, so switching to another ranking also ends a portrait loop that is
        // still running.
        _fillings++;
        ShowPanelOf(type);
        if (type == EventRankingType.Global)
            FillPlayers(source, progressKey);
        else if (type == EventRankingType.Daily)
            FillLeaderOfTheDay(source);
        else if (type == EventRankingType.Team)
            FillTeams(source);
    }

    protected override void OnDestroyed() => Array.ForEach(GlobalRankingTopPlayerViews, DropPortrait);

    /// <summary>
    /// Clears the reference and disables the image as well, so that the place doesn't go on drawing
    /// a destroyed sprite.
    /// </summary>
    private static void DropPortrait(RankingTopPlayerView place)
    {
        TextureUtils.DestroySprite(place.PlayerPortrait.Sprite);
        place.PlayerPortrait.Sprite = null;
        place.PlayerPortrait.Enabled = false;
    }

    private void FillPlayers(RankingSource source, Key progressKey)
    {
        var rows = source.Model.GetRankingInfo(EventRankingType.Global);
        foreach (var (rank, place) in GlobalRankingTopPlayerViews.Index())
        {
            // This has to come before ShowPortraits, which overwrites the sprite and would lose
            // the only reference to the old one held here.
            DropPortrait(place);
            (place.PlayerName.Text, place.Score.Text, place.ProgressImage.ZoneType) =
                rank < rows.Count ? (rows[rank].Player.Name ?? "", $"{rows[rank].Points}", progressKey) : (Vacant, "", default);
            // Rewards depend on the rank and not on who holds it, so a vacant place shows them
            // too. With two listed players, rank 2 is vacant but still asks for its rewards.
            ShowRewards(source.GetRankingRewards(rank, EventRankingType.Global), place.RewardImage, place.RewardTooltip);
        }

        ShowPortraits(source.Model.GetGlobalRankingPlayerCustomizations());
    }

    private async void ShowPortraits(List<ZonePlayerCustomizationState> looks)
    {
        var filling = _fillings;
        // Zip ends with the shorter list. With two looks and three places, the third keeps the
        // disabled image that DropPortrait left.
        foreach (var (place, look) in GlobalRankingTopPlayerViews.Zip(looks))
        {
            var portrait =
                await TextureGenerationService.CapturePlayerPortraitWithCustomization(look, Key.GlobalRankingPlayerPortraits);
            // During the wait the view may have been destroyed, or the places may have been given
            // to other players. A late portrait would then appear beside the wrong name.
            if (!this.IsAlive() || filling != _fillings)
                return;
            place.PlayerPortrait.Sprite = RenderTextureUtils.ToSprite(portrait);
            place.PlayerPortrait.Enabled = true;
        }
    }

    private void FillTeams(RankingSource source)
    {
        var rows = source.Model.GetTeamRankingInfo();
        foreach (var (rank, place) in TeamRankingTopTeamViews.Index())
        {
            (place.TeamName.Text, place.Score.Text) = rank < rows.Count
                ? (rows[rank].GuildInfo.Name ?? "", $"{rows[rank].Points}")
                : (Vacant, "");
            place.TeamBanner.SceneObject.ActiveSelf = rank < rows.Count;
            place.TeamBanner.Show(rows.ElementAtOrDefault(rank).GuildInfo.Banner);
            ShowRewards(source.GetRankingRewards(rank, EventRankingType.Team), place.RewardImage, place.RewardTooltip);
        }
    }

    private void FillLeaderOfTheDay(RankingSource source)
    {
        // Shown before the check for a leader, because the reward of rank 0 is known even when
        // nobody is listed.
        DailyRankingTopPlayerRewards.Show(source.GetRankingRewards(0, EventRankingType.Daily));
        if (source.Model.GetRankingInfo(EventRankingType.Daily) is not [var leader, ..])
            return;
        DailyRankingTopPlayerName.Text = leader.Player.Name ?? "";
        DailyRankingTopPlayerScore.Text = $"{leader.Points}";
        DailyRankingTopPlayerVisualization.OpenView(source.Model.GetDailyRankingTopPlayerCustomization());
    }

    /// <summary>
    /// The image has room for one reward and takes the first, while the tooltip gets the whole
    /// list. An empty list has no first reward, hence the early return.
    /// </summary>
    private void ShowRewards(IReadOnlyList<ZoneIntData> rewards, ZoneTypeImage image, TooltipSource tooltip)
    {
        if (rewards.Count == 0)
            return;
        image.ZoneType = tooltip.ZoneTypeSource = rewards[0].ZoneType;
        PallmereTooltipService.SetupTooltipSourceForReward(rewards, tooltip);
    }
}
