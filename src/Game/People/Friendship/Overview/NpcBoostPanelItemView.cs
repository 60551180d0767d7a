/*
 * Turns one reward into a description, an icon and an amount. A companion's find also gets a
 * bubble with the goods from the character's loot, and its text depends on the two flags. Other
 * rewards use their general description.
 */
namespace Pallmere.Game.People;

/// <summary>Describes the benefit of a level in words. For a companion it also shows the goods that can be found.</summary>
public sealed class NpcBoostPanelItemView : CharacterWidget
{
    [UiRef] public Label BoostText = null!;
    [UiRef] public ZoneTypeImage BuddyDropBoostResourceIcon = null!;
    [UiRef] public Label BuddyDropBoostResourceAmountText = null!;
    [UiRef] public SceneObject BuddyDropBoostResourceBubble = null!;
    [UiRef] public ZoneTypeImage[] BuddyDropBoostResourceItems = [];

    public void SetData(Key npcType, Key rewardZoneType, bool useLockedInfoText, bool useBuddyUpBoostDescriptionText)
    {
        // The effect is used twice, as the amount beside the icon and as the value in the
        // description. It is empty for rewards that are not boosts.
        var effect = CharacterQuestions.IsBoost(rewardZoneType) ? BoostInfo.GetBoostEffectText(rewardZoneType) : "";
        BuddyDropBoostResourceIcon.ZoneType = rewardZoneType;
        BuddyDropBoostResourceAmountText.Text = effect;
        BuddyDropBoostResourceBubble.ActiveSelf = CharacterQuestions.IsBuddyDrop(rewardZoneType);
        if (!BuddyDropBoostResourceBubble.ActiveSelf)
        {
            BoostText.Text = Loca.GetText(UiLoca.LocaDescription(rewardZoneType), effect);
            return;
        }

        BuddyDropBoostResourceItems.ShowEach(
            Player.NpcGachaNpcInfo.GetBuddyDropLoot(npcType), static (image, good) => image.ZoneType = good);
        // The companion's text takes precedence, so useLockedInfoText only matters if
        // useBuddyUpBoostDescriptionText is false.
        BoostText.Text = useBuddyUpBoostDescriptionText
            ? NpcGachaLocaHelper.GetBoostDescriptionText(rewardZoneType, npcType, effect)
            : Loca.GetText(useLockedInfoText ? "Overview.buddyLocked" : "Overview.BuddyUpInfo", effect);
    }
}
