namespace Pallmere.Game.MergeBoard;

/// <summary>Shows one item that a task needs. A click on it explains the item's chain.</summary>
public sealed class MergeTwoTaskItemRequirementView : Component
{
    [Install] public IMergeTwoPopupService MergeTwoPopupService = null!;

    [UiRef] public ZoneTypeImage RequirementIcon = null!;
    [UiRef] public Panel ProgressBackground = null!;
    [UiRef(Own = true)] public Button Button = null!;

    public void SetData(Key item, Color progress)
    {
        RequirementIcon.ZoneType = item;
        ProgressBackground.Color = progress;
    }

    protected override void OnCreated() => Button.Clicked.Add(() => MergeTwoPopupService.OpenMergeChainInfoPopup(RequirementIcon.ZoneType));
}
