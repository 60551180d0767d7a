/*
 * Reads the treasure progress when the view opens and again on each ZoneCollectAction, and derives
 * the counter, the arrow and the animation from it. The same query refreshes the list of treasures
 * that the guidance button uses.
 */
namespace Pallmere.Game.Events;

/// <summary>Counts the chests in the treasure rift, and leads the player to the next one and to the exit.</summary>
public sealed class TreasureRiftMainHudView : GameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;

    [UiRef] public Button ExitButton = null!;
    [UiRef] public Button GuidanceButton = null!;
    [UiRef] public Animator TreasureCounterAnimator = null!;
    [UiRef] public SceneObject HomeGuidanceArrow = null!;
    [UiRef] public Label TreasureProgressText = null!;

    public UiViewType TreasureRiftExitPopupViewType = null!;

    private List<EntityId> _readyToCollectTreasureIds = [];

    protected override void OnLoaded()
    {
        ExitButton.Clicked.Add(() => MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(TreasureRiftExitPopupViewType)));
        GuidanceButton.Clicked.Add(OnGuidanceButtonClicked);
    }

    protected override void OnOpeningView()
    {
        MessageHub.Subscribe<ZoneCollectAction>(_ => UpdateContent(), this);
        UpdateContent();
    }

    private void UpdateContent()
    {
        // The query replaces the stored list together with the counts, so the guidance follows the
        // last refresh.
        InfoService.Stage.StageChallenge.GetTreasureCollectionProcess(out var collected, out var total, out _readyToCollectTreasureIds);
        // The arrow appears once nothing is left: 4 of 5 hides it, 5 of 5 shows it, and so does 0
        // of 0.
        HomeGuidanceArrow.ActiveSelf = collected >= total;
        TreasureProgressText.Text = $"{collected}/{total}";
        TreasureCounterAnimator.SetBool("isCompleted", collected >= total);
    }

    private void OnGuidanceButtonClicked()
    {
        // The pattern matches only a list with at least one entry, so the button does nothing if
        // no treasure is ready.
        if (_readyToCollectTreasureIds is [var next, ..])
            GuidanceService.GuideMeTo(next);
    }
}
