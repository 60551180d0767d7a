/*
 * Publishes a request to switch to the home stage when clicked, and leaves the switch to the
 * message's handler. The animated object is switched by the number of progressable buildings,
 * counted at opening and after item changes.
 */
namespace Pallmere.Game.Hud;

/// <summary>Leads to the farm. It is animated while the player could work on a landmark there.</summary>
public sealed class HomeStageButtonView : GameUiView
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public Button ExitButton = null!;
    [UiRef] public SceneObject VisualProgressionUpgradeAvailable = null!;

    protected override void OnLoaded() => ExitButton.Clicked.Add(ExitStage);

    protected override void OnOpenedView()
    {
        // Reacts to changes of whatever item, since the count is worked out anew each time.
        MessageHub.Subscribe<ZoneItemAddedOrRemovedEvent>(_ => RefreshVisualProgressionUpgradeAvailable(), this);
        RefreshVisualProgressionUpgradeAvailable();
    }

    private void ExitStage() => MessageHub.Publish(new ZoneState.RequestStageSwitchAction(EntityIdConstants.HomeStage));

    private void RefreshVisualProgressionUpgradeAvailable() =>
        VisualProgressionUpgradeAvailable.ActiveSelf = InfoService.Stage.VisualProgressionBuildingInfo.GetProgressableBuildings().Count > 0;
}
