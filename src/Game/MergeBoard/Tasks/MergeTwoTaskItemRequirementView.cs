namespace Pallmere.Game.MergeBoard;

/// <summary>One item that a task asks for. A click explains its chain.</summary>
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
