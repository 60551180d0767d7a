/*
 * Looks up the character assigned to a building for BoostType and shows the highest boost
 * percentage unlocked there.
 */
namespace Pallmere.Game.People;

/// <summary>Shows one kind of boost, and is hidden if no character gives it.</summary>
public sealed class NpcGachaProductionBoostBubbleItemView : CharacterWidget
{
    [UiRef] public Label PercentText = null!;

    public ZoneArchetype BoostType;

    public void SetData(Key buildingKey)
    {
        var helper = Player.NpcGachaBoost.GetAssignedNpc(buildingKey, BoostType, Now);
        SceneObject.ActiveSelf = helper != null;

        // Without a character the value is 0. A character whose value is 0 keeps the item visible
        // but hides the text.
        var value = helper is { Key: var npc } ? Player.NpcGachaBoost.GetHighestUnlockedBoostPercentage(npc, buildingKey, BoostType) : 0;
        PercentText.Text = BoostInfo.GetBoostEffectText(value, 0, BoostType);
        PercentText.SceneObject.ActiveSelf = value > 0;
    }
}
