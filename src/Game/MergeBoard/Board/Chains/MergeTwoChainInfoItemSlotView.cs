using ItemState = Modules.ZoneSimulation.State.ZoneMergeTwoCollectionsState.ItemState;

namespace Pallmere.Game.MergeBoard;

/// <summary>Shows one step of a chain as a question mark, as a grey hint or as the item itself.</summary>
public sealed class MergeTwoChainInfoItemSlotView : Component
{
    [UiRef] public SceneObject ItemUnknownRoot = null!;
    [UiRef] public SceneObject FollowUpArrow = null!;
    [UiRef] public SceneObject SelectedMark = null!;
    [UiRef] public ZoneTypeImage ZoneTypeImage = null!;

    public void SetData(Key zoneType, bool isSelected, ItemState state, bool hasFollowUp)
    {
        var isUnknown = state == ItemState.Unknown;
        ItemUnknownRoot.ActiveSelf = isUnknown;
        ZoneTypeImage.SceneObject.ActiveSelf = !isUnknown;
        FollowUpArrow.ActiveSelf = hasFollowUp;
        SelectedMark.ActiveSelf = isSelected;
        ZoneTypeImage.ZoneType = zoneType;
        ZoneTypeImage.IsGrey = state == ItemState.Hint;
    }
}
