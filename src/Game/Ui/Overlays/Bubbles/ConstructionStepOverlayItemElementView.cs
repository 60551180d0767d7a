/*
 * Draws one required material with the amount held, and takes the key by which it can be referred
 * to. Show sets each part anew, so an element can be reused for another material.
 * ConstructionStepOverlayItemView adds the handler for Button.
 */
namespace Pallmere.Game.Ui;

/// <summary>One material in the bubble.</summary>
public sealed class ConstructionStepOverlayItemElementView : Component
{
    [UiRef(Own = true)] public Button Button = null!;
    [UiRef] public UiDynamicReferenceComponent ReferenceComponent = null!;
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public Label Text = null!;
    [UiRef] public AnimatorLight Animator = null!;

    /// <summary>Visible if the material is earned at the workbench.</summary>
    [UiRef] public SceneObject OverlayBackgroundMergeOrder = null!;

    public void Show(ZoneIntData material, int held, UiReferenceKey reference)
    {
        Icon.ZoneType = material.ZoneType;
        // The held amount is cut to the requirement: of 5 needed, 12 held shows 5/5, and 3 held
        // shows 3/5 and NotReady.
        Text.Text = $"{Math.Min(held, material.Value)}/{material.Value}";
        Animator.AnimationState = held < material.Value ? "NotReady" : "Ready";
        ReferenceComponent.Reference = reference;
        OverlayBackgroundMergeOrder.ActiveSelf = ZoneKeyLookUp.IsInGroup(material.ZoneType, ZoneTypeNames.Group.MergeTwoOrderReward);
    }
}
