/*
 * Presents one building level with its number, picture, stars and accumulated harvest rewards,
 * taking the level from a field that must be set before Show runs.
 */
namespace Pallmere.Game.Events;

/// <summary>Shows the event's building at one level, with everything that a harvest gives at that level.</summary>
public sealed class ChestEventHelpScreenRewardsGroupView : Component
{
    private const int LastLook = 10;

    [UiRef] public LocalizedMeshText LevelText = null!;
    [UiRef] public ZoneTypeImage BuildingImage = null!;
    [UiRef] public RewardRowView Rewards = null!;
    [UiRef] public Image[] Stars = [];

    public int Level;

    public void Show(Key buildingType, IZoneUpgradeableLimitedProductionBuildingInfo buildings)
    {
        LevelText.SetParameters(Level);
        // Levels above LastLook reuse its picture, so level 12 gives Level10.
        BuildingImage.SetZoneTypeAndVariation(buildingType, Enum.Parse<AssetVariation>($"Level{Math.Min(Level, LastLook)}"));
        // Rewards are looked up by a zero-based level, so level 1 asks for 0.
        Rewards.Show(buildings.GetAccumulatedRewards(buildingType, Level - 1));
        foreach (var (index, star) in Stars.Index())
            star.SceneObject.ActiveSelf = index < buildings.GetCurrentStars(Level);
    }
}
