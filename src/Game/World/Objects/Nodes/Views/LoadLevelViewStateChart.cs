namespace Pallmere.Game.World;

/// <summary>Shows the model for the object's level. After an upgrade the old model stays until the new one has loaded.</summary>
public sealed class LoadLevelViewStateChart : BaseStepViewStateChart
{
    /// <summary>The variation for each level. Levels beyond this list show the type's normal model.</summary>
    public AssetVariation[] AssetVariations { get; init; } =
        [.. Enumerable.Range(0, 11).Select(static level => Enum.Parse<AssetVariation>($"Level{level}"))];

    /// <summary>The variation that is shown, or null while nothing is loaded.</summary>
    public AssetVariation? CurrentVariation { get; private set; }

    protected override void AddReloads(IStateChartStateEditor loaded, IStateChartStateEditor loading)
    {
        loaded.EventDelayed<ZoneUpgradeableBuildingUpgradedEvent>(message => message.EntityId == EntityId).Target(loading);
        loaded.EventDelayed<ZoneUpgradeableBuildingRewardClaimedEvent>(message => message.EntityId == EntityId).Target(loading);
    }

    protected override void LoadAsset(IStateChartDoActivity activity)
    {
        var levels = InfoService.Stage.UpgradeLevelData;
        var level = EntityId.IsValid && levels.HasUpgradeLevel(EntityId)
            ? levels.GetCurrentUpgradeLevel(EntityId)
            : WorldObject.EntityLevel;
        var variation = AssetVariations.ElementAtOrDefault(level);
        if (HasLoadedGameObject && variation == CurrentVariation)
        {
            ShowAgain(activity);
            return;
        }

        var reference = AssetService.GetAssetVariationOrDefault(AssetCategory.WorldObjectPrefab, WorldObject.ZoneType, variation);
        if (AssetReference.IsNotSet(reference))
        {
            CurrentVariation = null;
            FinishWithoutView(level, activity);
            return;
        }

        WorldObject.EntityLevel = level;
        CurrentVariation = variation;
        Load(reference, activity);
    }
}
