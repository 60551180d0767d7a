/*
 * Fills one requirement entry with the owned and needed amounts, and derives both the colour and
 * the check icon from the same comparison.
 */
namespace Pallmere.Game.Farm;

/// <summary>A good that the selected order needs, and how many the player has.</summary>
public sealed class TaskboardResourceRequirementIcon : Component
{
    [UiRef] public Label Amount = null!;
    [UiRef] public ZoneTypeImage ResourceIcon = null!;
    [UiRef] public SceneObject CompleteIcon = null!;
    [UiRef(Own = true)] public TooltipSource TooltipSource = null!;

    public Color EnoughtResourcesColor;
    public Color MissingResourcesColor;

    public void SetData(Key type, EntityId referenceId, int currentResourceAmount, int requiredResourceAmount)
    {
        // Having exactly the needed amount counts as enough: 5 of 5 is complete and 3 of 5 is not.
        // The label isn't capped, so 7 of 5 reads "7 / 5".
        var isEnough = currentResourceAmount >= requiredResourceAmount;
        Amount.Text = $"{currentResourceAmount} / {requiredResourceAmount}";
        Amount.Color = isEnough ? EnoughtResourcesColor : MissingResourcesColor;
        ResourceIcon.ZoneType = type;
        CompleteIcon.ActiveSelf = isEnough;
        TooltipSource.ReferenceId = referenceId;
        TooltipSource.ZoneTypeSource = type;
        // The tooltip gets the full requirement and not the shortfall, so 5 and not 2 when the
        // player has 3.
        TooltipSource.NeededAmount = requiredResourceAmount;
    }
}
