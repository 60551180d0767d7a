/*
 * Opens the bubble and fills its pooled list with one row for each boost that the character has at
 * the given level.
 */
namespace Pallmere.Game.People;

/// <summary>Shows how a character helps in buildings. For a locked character it shows the first level, dimmed.</summary>
public sealed class NpcGachaBoostBubbleView : CharacterWidget
{
    [UiRef] public CanvasGroup ContentGroup = null!;
    [UiRef] public UiPooledItemsHandler ItemViewListRoot = null!;
    [UiRef(Own = true)] public SimpleUiAnimation OpenAnimation = null!;

    public float BuddyNotUnlockedVisibility = 0.6f;

    public void SetData(Key npcKey, int level)
    {
        ContentGroup.Alpha = level > 0 ? 1 : BuddyNotUnlockedVisibility;
        NpcGachaBubbleAnimationUtils.ShowBubble(OpenAnimation);
        // A locked character has level 0, so the lookup uses 1 and the dimmed bubble previews what
        // unlocking brings.
        Player.NpcGachaBoost.TryGetAllBoostConfigTypesForNpcLevel(npcKey, Math.Max(level, 1), out var boosts);
        // Reverses the order of the lookup, so its last boost is at the top of the list.
        ItemViewListRoot.Show(
            Enumerable.Reverse(boosts), (NpcGachaBoostRewardItemView item, IZoneBoostConfig boost) =>
                item.SetData(boost.KeyId, BoostInfo.GetBoostEffectText(boost.KeyId), npcKey));
    }
}
