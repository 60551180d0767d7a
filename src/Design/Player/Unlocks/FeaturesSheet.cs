/*
 * Declares the keys with a feature's name ending as features, then assigns levels to them.
 * FeaturesAt claims the level of each feature, so listing one twice throws, as does a level above
 * Economy.TopLevel.
 */
namespace Pallmere.Design;

internal sealed class FeaturesSheet : ISheet
{
    public void Write()
    {
        Declare(
            KeysNamed(name => name.EndsWith("Feature") || name.EndsWith("FeatureUnlock")), ZoneArchetype.FeatureType, Group.UnlockFeature);

        FeaturesAt(1, QuestsFeature, VisualProgressionFeatureUnlock, MergeTwoSelectionFrameFeature);
        FeaturesAt(3, MoveModeFeature);
        FeaturesAt(4, InventoryFeature, MergeTwoCollectionsFeature, LoginRewardFeature);
        FeaturesAt(5, WorldMapFeature);
        FeaturesAt(6, DailyChallengeFeature, MergeTwoShopFeature);
        FeaturesAt(7, MergeTwoItemBubbleFeature);
        FeaturesAt(8, NpcGachaFeature, FriendshipFeature);
        FeaturesAt(9, DynamiteFeature);
        FeaturesAt(10, RatingAppFeatureUnlock);
        // These are selected by name, so a further key that matches joins level 11 by itself and
        // must not be listed at another level.
        FeaturesAt(11, [.. KeysNamed(name => name.Contains("VideoAd") && name.EndsWith("Feature"))]);
        FeaturesAt(12, SeasonalEventsFeature, GoldenPassEventFeature);
        FeaturesAt(15, RiftFeature);
        FeaturesAt(16, MarketChallengeFeature, GuildFeature);
        FeaturesAt(18, TimedStageEventsFeature);
    }
}
