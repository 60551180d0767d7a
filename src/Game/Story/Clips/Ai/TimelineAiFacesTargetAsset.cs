/*
 * Turns a character towards an entity or a marker, or into a fixed direction, by passing a
 * transform or null to Face on entry.
 */
namespace Pallmere.Game.Story;

public class TimelineAiFacesTargetAsset : TimelineAIBehaviourAsset<TimelineAiFacesTargetBehaviour>
{
    /// <summary>
    /// An initializer runs after this constructor, so a clip can still set false.
    /// </summary>
    public TimelineAiFacesTargetAsset() => KeepFacingTarget = true;

    public EntityReference TargetReference { get; init; }
    public bool FaceMarker { get; init; }
    public bool FaceDirection { get; init; }

    public override void GetEntitiesToPreload(HashSet<EntityId> entitiesToPreload) =>
        entitiesToPreload.UnionWith([NPCReference, TargetReference]);
}

public sealed class TimelineAiFacesTargetBehaviour : TutorialPlayableBehaviour<TimelineAiFacesTargetAsset>
{
    /// <summary>
    /// FaceDirection wins over FaceMarker, and TargetReference is then not looked up.
    /// </summary>
    protected override void OnEnter() => Clip.Face(
        Clip.FaceDirection
            ? null
            : Clip.FaceMarker
            ? Locator.MarkerOf(Clip.TargetReference)
            : Locator.ObjectOf(Clip.TargetReference).Transform);
}
