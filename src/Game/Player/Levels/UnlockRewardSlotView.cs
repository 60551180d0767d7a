/*
 * Fills one slot of the reward list from a single key. Show sets every part and switches exactly
 * one of the two markers on, so a pooled slot keeps nothing from the reward it showed before.
 */
namespace Pallmere.Game.Player;

/// <summary>Shows something that the player can now have, or have more of.</summary>
public sealed class UnlockRewardSlotView : Component
{
    [UiRef(Own = true)] public TooltipSource TooltipSource = null!;
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public LocalizedMeshText NameText = null!;
    [UiRef] public SceneObject WasUnlocked = null!;
    [UiRef] public SceneObject WasCapIncrease = null!;

    public void Show(Key type, bool isNew)
    {
        Icon.ZoneType = type;
        TooltipSource.ZoneTypeSource = type;
        NameText.Key = UiLoca.LocaName(type);
        WasUnlocked.ActiveSelf = isNew;
        WasCapIncrease.ActiveSelf = !isNew;
    }
}
