/*
 * Fills the popup from the two stages it is opened with and requests the journey when the player
 * agrees. SetInitialData keeps the next stage in a field, because ContinueClicked needs it later.
 * Refusing leads back to the world map.
 */
namespace Pallmere.Game.World;

public readonly record struct CompleteStagePopupData(EntityId NextStage, EntityId PreviousStage) : IUiData;

/// <summary>Asks for confirmation before a first visit that will close the previous stage.</summary>
public sealed class CompleteStagePopupView : GameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeProvider = null!;

    [UiRef] public Label ConfirmationText = null!;
    [UiRef] public ZoneTypeImage CurrentStageImage = null!;
    [UiRef] public ZoneTypeImage NextStageImage = null!;
    [UiRef] public ZoneTypeImage StageLimitIcon = null!;
    [UiRef] public SceneObject NoOpenQuestsPanel = null!;
    [UiRef] public SceneObject OpenQuestsPanel = null!;
    [UiRef] public SceneObject StageLimitPanel = null!;
    [UiRef] public Label StageLimitText = null!;
    [UiRef] public Button OkButton = null!;
    [UiRef] public Button NoButton = null!;
    public UiViewType WorldMapViewType = null!;

    private EntityId _nextStage;

    /// <summary>
    /// The data must be a CompleteStagePopupData; null or another type makes the cast throw.
    /// </summary>
    public override void SetInitialData(IUiData? data)
    {
        (_nextStage, var previous) = (CompleteStagePopupData)data!;
        var stages = InfoService.Player.Stage;
        var now = TimeProvider.GetDateTimeNow();
        CurrentStageImage.SetEntityId(previous);
        NextStageImage.SetEntityId(_nextStage);
        ConfirmationText.Text = Translate("ui.map.leave.question", Translate(stages.GetStageName(previous)));
        // This panel depends on completed quests on the previous stage. The other panel takes the
        // opposite value, so one of the two is visible.
        OpenQuestsPanel.ActiveSelf = InfoService.Player.QuestsInfo.HasCompletedQuestsOnStage(previous);
        NoOpenQuestsPanel.ActiveSelf = !OpenQuestsPanel.ActiveSelf;
        StageLimitPanel.ActiveSelf = stages.HasReachedMaxClosingStagesLimit(now);
        // The rest names the oldest closing stage, which matters just when the limit is reached.
        if (!StageLimitPanel.ActiveSelf)
            return;

        var oldest = stages.FindOldestClosingStage(now);
        StageLimitIcon.SetEntityId(oldest);
        StageLimitText.Text = Translate("ui.map.leave.limit", Translate(stages.GetStageName(oldest)));
    }

    protected override void OnLoaded()
    {
        OkButton.Clicked.Add(ContinueClicked);
        // The view type is read at the click, so it may be assigned after loading.
        NoButton.Clicked.Add(() => MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(WorldMapViewType)));
    }

    private void ContinueClicked()
    {
        CloseView();
        // The popup is closed first, and the request is deferred instead of being handled in the
        // middle of the click.
        MessageHub.PublishDeferred(new ZoneState.RequestStageSwitchAction(_nextStage));
    }
}
