using ItemState = Modules.ZoneSimulation.State.ZoneMergeTwoCollectionsState.ItemState;

namespace Pallmere.Game.MergeBoard;

/// <summary>One link of a chain: a question mark, a grey hint or the item.</summary>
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
