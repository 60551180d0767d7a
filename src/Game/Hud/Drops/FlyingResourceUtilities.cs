/*
 * Turns each reward into a ResourcesDroppedEvent with the pixel where the goods start. The three
 * Spawn methods differ in how they find that pixel, from an element, a registered element or a
 * point in the world, and all end in Publish. DropTargetProgress receives the events and holds its
 * count back until the goods land.
 */
namespace Pallmere.Game.Hud;

/// <summary>Makes rewards fly to the HUD. This is only the animation, and doesn't grant anything.</summary>
public static class FlyingResourceUtilities
{
    /// <summary>
    /// Sends the amounts uncapped, unlike the other two.
    /// </summary>
    public static void Spawn(
        IEnumerable<ZoneIntData> rewards, Rectangle spawnTransform, IMessageHubService messageHub, float startDelayFactor = 1) =>
        Publish(rewards, GetSpawnPosition(spawnTransform), messageHub, startDelayFactor);

    /// <summary>Makes rewards fly from a registered element. If there is none with that key, nothing happens.</summary>
    public static void SpawnAtUiReference(
        IEnumerable<ZoneIntData> rewards, Key spawnLocationUiReference, float startDelayFactor, IMessageHubService messageHub,
        IUiReferenceService uiReferenceService, int resourceAmountCap)
    {
        if (uiReferenceService.GetUiReference(
            new UiReferenceKey(spawnLocationUiReference, EntityReference.Invalid, default)) is { } element)
        {
            Spawn(CapResourceAmount(rewards, resourceAmountCap), (Rectangle)element.Transform, messageHub, startDelayFactor);
        }
    }

    public static void SpawnAtWorldPosition(
        IEnumerable<ZoneIntData> rewards, Vector3 worldPosition, Camera camera, float startDelayFactor, IMessageHubService messageHub,
        int resourceAmountCap) =>
        Publish(CapResourceAmount(rewards, resourceAmountCap), ScreenSpaceUtil.WorldToDeviceSpace(worldPosition, camera), messageHub,
            startDelayFactor);

    /// <summary>
    /// Limits each reward, not their sum: with a cap of 20, 500 and 8 become 20 and 8. The
    /// contribution in the event is capped as well, and the counter's ForceUpdate later shows the
    /// rest.
    /// </summary>
    public static List<ZoneIntData> CapResourceAmount(IEnumerable<ZoneIntData> rewards, int cap) =>
        [.. rewards.Select(reward => new ZoneIntData(reward.ZoneType, Math.Min(reward.Value, cap)))];

    /// <summary>Returns a pixel near the centre of an element.</summary>
    public static Vector2 GetSpawnPosition(Rectangle element) =>
        element.SceneObject.GetInParents<UiCanvas>().ToPixel(element.Position) + element.Rect.Center * 0.5f;

    /// <summary>
    /// A pixel of exactly zero stands for the middle of the screen in the event.
    /// </summary>
    private static void Publish(IEnumerable<ZoneIntData> rewards, Vector2 pixel, IMessageHubService messageHub, float startDelayFactor)
    {
        foreach (var reward in rewards)
            messageHub.Publish(new ResourcesDroppedEvent(reward.ZoneType, reward.Value, pixel, StartDelayFactor: startDelayFactor));
    }
}
