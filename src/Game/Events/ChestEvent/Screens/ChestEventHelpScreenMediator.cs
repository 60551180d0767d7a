namespace Pallmere.Game.Events;

/// <summary>
/// Explains the event and its building. If the event is running and the player hasn't joined, closing the window joins it, and the large
/// button also leads there.
/// </summary>
public sealed class ChestEventHelpScreenMediator : EventTabWindow<ChestEventHelpScreenMediator.Tab>
{
    [UiRef] public Button XButton = null!;
    [UiRef] public Label NameText = null!;
    [UiRef] public ChestEventHelpScreenInfoPanelView InfoPanelView = null!;
    [UiRef] public LocalizedMeshText HeadingText = null!;
    [UiRef] public ChestEventHelpScreenRewardsGroupView[] Levels = [];

    public enum Tab
    {
        Info,
        Rewards,
    }

    private IZoneChestEventInfo Info => Player.ChestEvents;

    private bool CanJoin => !Info.HasActiveEvent() && Info.GetRunningEvent(Now).EventSubType != default;

    private string TutorialUrl => string.Concat((Info.GetTutorialUrl(Now) ?? "").Where(static letter => !char.IsWhiteSpace(letter)));

    /// <summary>Returns a config even while no event is running, because the building's screen opens this window too.</summary>
    private ZoneChestEventConfig Config =>
        Info.HasActiveEvent() ? Info.GetActiveEventConfig()
        : CanJoin ? Info.GetEventConfig(Info.GetRunningEvent(Now).EventSubType)
        : InfoService.GameDesign.ChestEvents.First();

    protected override void OnLoaded()
    {
        base.OnLoaded();
        XButton.Clicked.Add(() => CloseScreenAndStartEvent(enter: false));
        InfoPanelView.CloseButton.Clicked.Add(() => CloseScreenAndStartEvent(enter: true));
        InfoPanelView.VideoButton.Clicked.Add(() => Browser.Open(TutorialUrl));
    }

    protected override Tab ChooseTab(IUiData? data) => data is UiConfig { OpenInfoTab: false } ? Tab.Rewards : Tab.Info;

    protected override void ShowTab(Tab tab)
    {
        var building = Config.UpgradableEventBuilding;
        NameText.Text = UiLoca.NameOf(Config.ZoneType);
        if (tab == Tab.Info)
        {
            InfoPanelView.Show(Config, showCloseButton: CanJoin, showVideoButton: TutorialUrl != "");
            return;
        }

        HeadingText.SetParameters(UiLoca.NameOf(building));
        Array.ForEach(Levels, level => level.Show(building, InfoService.Stage.UpgradeableLimitedProductionBuildingInfo));
    }

    private void CloseScreenAndStartEvent(bool enter)
    {
        if (CanJoin)
            MessageHub.Publish(new ChestEventService.ParticipateOnEventAction(enter));
        CloseView();
    }

    /// <param name="OpenInfoTab">Whether the window opens with the explanation, and not with the rewards.</param>
    public readonly record struct UiConfig(bool OpenInfoTab) : IUiData;
}
