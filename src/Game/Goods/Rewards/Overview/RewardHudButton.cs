namespace Pallmere.Game.Goods;

/// <summary>Opens the rewards that are waiting. It is hidden if there are none, and has a badge if one of them is new.</summary>
public sealed class RewardHudButton : FeatureUnlockedGameUiView
{
    [UiRef] public SceneObject Button = null!;
    [UiRef] public BadgeView NewBadge = null!;

    protected override void SetupUnlockedState(IStateChartEditor editor)
    {
        var choice = editor.Choice("HasRewardsChoice");
        var some = editor.State("HasRewards");
        var none = editor.State("HasNoRewards");
        editor.Initial().Transition().Target(choice);
        choice.Transition().Condition(() => InfoService.Player.RewardOverview.HasItems()).Target(some);
        choice.Transition().Target(none);

        some.Entry(() => NewBadge.Show(InfoService.Player.RewardOverview.HasUnseenItems()));
        some.Entry(() => Button.ActiveSelf = true);
        none.Entry(() => Button.ActiveSelf = false);
        some.Event<ZoneRewardsOverviewChangedEvent>().Target(choice);
        none.Event<ZoneRewardsOverviewChangedEvent>().Target(choice);
    }
}
