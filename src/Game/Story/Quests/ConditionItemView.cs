/*
 * Writes the values passed to SetView into the row's picture, texts, tick and buttons, without
 * looking anything up itself.
 */
namespace Pallmere.Game.Story;

/// <summary>Shows a goal or a material in a row. The screen decides what its buttons do.</summary>
public sealed class ConditionItemView : Component
{
    [UiRef] public ZoneTypeImage ResourceImage = null!;
    [UiRef] public Label AmountText = null!;
    [UiRef] public LocalizedMeshText ResourceName = null!;
    [UiRef] public PremiumButtonView PremiumButton = null!;
    [UiRef] public Button GuidanceButton = null!;
    [UiRef] public UiDynamicReferenceComponent GuidanceButtonReference = null!;
    [UiRef] public SceneObject ConditionCompleteTick = null!;
    [UiRef] public CanvasGroup DisabledGroup = null!;
    [UiRef] public ZoneTypeImage IconOverlay = null!;
    [UiRef] public Button PayButton = null!;
    [UiRef] public SceneObject GuidanceArrow = null!;

    public void SetView(
        Key zoneType, EntityId entityIcon, int currentAmount, int requiredAmount, bool isComplete, bool isDisabled, string descriptionKey)
    {
        ResourceImage.SetEntityIdOrZoneType(entityIcon, zoneType);
        AmountText.Text = QuestGoalModel.FormatProgress(currentAmount, requiredAmount);
        ConditionCompleteTick.ActiveSelf = isComplete;
        // Both buttons share one rule: they appear only for a goal that is neither complete nor
        // disabled, so a complete row shows the tick instead.
        GuidanceButton.SceneObject.ActiveSelf = PremiumButton.SceneObject.ActiveSelf = !isComplete && !isDisabled;
        ResourceName.Key = descriptionKey;
        // A disabled row is drawn at half opacity, but its tick and amount still follow the values
        // passed in.
        DisabledGroup.Alpha = isDisabled ? 0.5f : 1;
    }
}
