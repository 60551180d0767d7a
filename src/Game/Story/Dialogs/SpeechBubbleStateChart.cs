namespace Pallmere.Game.Story;

/// <summary>Shows and hides a speech bubble with the good that was made. It has no states, so it can't be a node of an object.</summary>
[Spare]
public sealed class SpeechBubbleStateChart : BaseStateChart
{
    private static readonly int CloseAnimatorHash = Animator.HashOf("Close");

    public required Animator BubbleAnimator { get; init; }

    public required SceneObject ProductionBubble { get; init; }

    public required ZoneTypeImage ImageProducedGood { get; init; }

    public required UiDynamicReferenceComponent UiReferenceComponent { get; init; }

    public void ShowProductionBubble(Key goodType)
    {
        ImageProducedGood.ZoneType = goodType;
        UiReferenceComponent.Reference = new UiReferenceKey(goodType, EntityReference.Invalid, Key.None);
        ProductionBubble.ActiveSelf = true;
        BubbleAnimator.SetBool(CloseAnimatorHash, false);
    }

    public void HideProductionBubble()
    {
        BubbleAnimator.SetBool(CloseAnimatorHash, true);
        ProductionBubble.ActiveSelf = false;
    }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail) =>
        PallmereCoreLogger.Error("Not implemented.");
}
