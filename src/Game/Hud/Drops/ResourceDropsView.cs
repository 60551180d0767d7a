/*
 * Turns loot, gifts, level-up rewards and dropped resources into flying icons while the view is
 * open. The event handlers lead to SpawnResourcesAtLocation, which schedules one StartPlay per
 * icon with a small random delay. After keeps the waiting tasks in _activeTasks, so that closing
 * the view can cancel them. StartPlay takes an icon from the pool and plays it, and
 * ReleaseMovingItem puts it back when it stops.
 */
using Game.Utils;

namespace Pallmere.Game.Hud;

/// <summary>Makes icons fly from the place where goods were gained to their counters.</summary>
public sealed partial class ResourceDropsView : GameUiView
{
    private const float LevelUpRewardDelay = 0.5f;

    [Install] public ITimedTaskService TimedTaskService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;

    [UiRef] public Template FlyingResource = null!;

    /// <summary>The seconds within which all icons of a drop start.</summary>
    public float RandomAnimationStartDelay = 0.3f;

    /// <summary>The greatest number of icons for one drop.</summary>
    public const int DropsLimit = 20;

    private readonly Random _random = new(29);
    private readonly HashSet<TimedTask> _activeTasks = [];
    private SimplePool<MovingItemResource> _flyingResourcePool = null!;

    /// <summary>Whether some icons haven't started or landed yet.</summary>
    public bool IsBusy => _activeTasks.Count > 0 || ItemManager.HasIncomingResources();

    protected override void OnLoaded() => _flyingResourcePool = new SimplePool<MovingItemResource>(InstantiateMovingItem, DropsLimit);

    protected override void OnOpenedView()
    {
        MessageHub.Subscribe<ZoneLootCollectedEvent>(OnZoneLootCollected, this);
        MessageHub.Subscribe<ZoneGiftExplosionEvent>(gift => SpawnFlyingResourceExplosion(gift.Rewards, gift.Delay, gift.EntityId), this);
        MessageHub.Subscribe<ZoneLevelUpConfirmedEvent>(OnLevelUpRewardCollected, this);
        MessageHub.Subscribe<ResourcesDroppedEvent>(OnResourcesDroppedEvent, this);
    }

    /// <summary>Icons that are flying already continue.</summary>
    protected override void OnClosingView()
    {
        // The removal is skipped only if the service is known to be inactive. A service that isn't
        // an IBaseService still gets the calls.
        if (TimedTaskService is not IBaseService { IsActive: false })
        {
            foreach (var pending in _activeTasks)
            {
                // A foreach variable can't be passed by ref, so a copy is handed over.
                var task = pending;
                TimedTaskService.RemoveTask(ref task);
            }
        }

        // This also disarms a task that still fires, because After runs an action only if its task
        // is in the set.
        _activeTasks.Clear();
    }

    private static bool IsFeature(Key type) => ZoneKeyLookUp.IsInGroup(type, ZoneTypeNames.Group.UnlockFeature);

    private static bool IsContainer(Key type) => ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.WeightedRewardsContainer);

    private void OnZoneLootCollected(ZoneLootCollectedEvent loot)
    {
        // This loot is left to the reward screen, so no icons fly for it.
        if (loot.PreferRewardScreen)
            return;
        foreach (var item in loot.LootList)
            SpawnFlyingResources(item.ZoneType, item.Value, loot.EntityId);
    }

    private void OnLevelUpRewardCollected(ZoneLevelUpConfirmedEvent levelUp) =>
        SpawnFlyingResourceExplosion(
            InfoService.Player.LevelXp.GetRewardsForLevel(levelUp.Level).ItemRewards, LevelUpRewardDelay, EntityId.Invalid);

    private void OnResourcesDroppedEvent(ResourcesDroppedEvent drop)
    {
        if (IsContainer(drop.ResourceType))
            return;
        // A position shorter than 0.00001 counts as not given. The icons then start at the local
        // origin, without a conversion from device space.
        var isCentred = drop.SpawnPosition.LengthSquared() < 1e-10f;
        var location = isCentred ? Vector2.Zero : ScreenSpaceUtil.DeviceSpaceToVirtualCameraSpace(drop.SpawnPosition, Canvas);
        SpawnResourcesAtLocation(drop.ResourceType, drop.ItemAmount, location, drop.StartDelayFactor);
    }

    private void SpawnFlyingResources(Key resourceType, int resourceAmount, EntityId sourceEntity)
    {
        if (IsFeature(resourceType) || IsContainer(resourceType))
            return;
        // May replace both the type and the amount, so it has to run before the number of icons is
        // worked out from the amount.
        InfoService.Player.Storage.TryResolveBatchToSingleStorageItem(ref resourceType, ref resourceAmount);
        SpawnResourcesAtLocation(resourceType, resourceAmount, PlaceOf(sourceEntity), 1);
    }

    private void SpawnFlyingResourceExplosion(List<ZoneIntData> rewards, float rewardDelay, EntityId sourceEntity)
    {
        var location = PlaceOf(sourceEntity);
        // Features are filtered out before the numbering, so they leave no gap. With a delay of
        // 0.5 and the rewards wood, feature, stone, the stone starts after 0.5 seconds and not
        // after 1.
        foreach (var (turn, reward) in rewards.Where(static reward => !IsFeature(reward.ZoneType)).Index())
            After(turn * rewardDelay, () => SpawnResourcesAtLocation(reward.ZoneType, reward.Value, location, 1));
    }

    /// <summary>
    /// Each icon adds the number of icons to its counter, so a counter reaches its end early. It stops at the true amount.
    /// </summary>
    private void SpawnResourcesAtLocation(Key resource, int amount, Vector2 location, float startDelayFactor)
    {
        // An amount of 50 gives 20 icons that carry 20 each, and an amount of 3 gives three icons
        // that carry 3 each. Zero or less gives none.
        var icons = Math.Min(amount, DropsLimit);
        for (var i = 0; i < icons; i++)
            After(_random.Range(0, RandomAnimationStartDelay * startDelayFactor), () => StartPlay(resource, icons, location));
    }

    /// <summary>
    /// The task leaves the set before its action runs, so the action may schedule further tasks, as
    /// the explosion does for the icons of each reward.
    /// </summary>
    private void After(float seconds, Action action) => _activeTasks.Add(TimedTaskService.AddAccurateTask(seconds, task =>
    {
        if (_activeTasks.Remove(task))
            action();
    }));

    private Vector2 PlaceOf(EntityId entity)
    {
        // Without an entity, as for level-up rewards, or without a camera, the icons start at the
        // local origin.
        if (entity == EntityId.Invalid || GameWorldReferenceService.GameCamera is not { } camera)
            return Vector2.Zero;
        var place = InfoService.Stage.Location.GetWorldPositionFromEntity(WorldAssetService.FindSpot(InfoService, entity)).ToVector3();
        return ScreenSpaceUtil.WorldToVirtualCameraSpace(place, camera.Camera, Canvas);
    }

    private void StartPlay(Key resource, int icons, Vector2 location)
    {
        // The delay may end when the view no longer runs. The icon is then dropped before anything
        // is taken from the pool.
        if (!IsRunning)
            return;
        var isBoost = ZoneKeyLookUp.IsInGroup(resource, ZoneTypeNames.Group.NpcGachaBoost);
        var icon = _flyingResourcePool.Spawn();
        icon.Transform.LocalPosition = new Vector3(location, 0);
        // A boost shows the icon of the type it boosts, but its category still comes from the
        // boost itself.
        icon.SetResource(
            isBoost ? InfoService.Player.NpcGachaBoost.GetBoostTargetType(resource) : resource, GetFlyingResourceGroup(resource), icons);
        // Pooled icons are kept switched off, so the icon has to be switched on before it plays.
        icon.SceneObject.ActiveSelf = true;
        icon.Play();
    }

    private MovingItemResource InstantiateMovingItem()
    {
        var icon = FlyingResource.Instantiate(SceneObject).Get<MovingItemResource>()!;
        icon.SceneObject.ActiveSelf = false;
        // Set once for the whole life of the pooled icon. StopAnimation doesn't clear it, so each
        // flight ends in the pool.
        icon.OnAnimationStopped = ReleaseMovingItem;
        return icon;
    }

    private void ReleaseMovingItem(MovingItemResource icon)
    {
        // Switching off may call StopAnimation again through OnDisabled, which does nothing
        // because the icon already counts as stopped.
        icon.SceneObject.ActiveSelf = false;
        _flyingResourcePool.Despawn(icon);
    }
}
