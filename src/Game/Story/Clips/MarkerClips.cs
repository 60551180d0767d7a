namespace Pallmere.Game.Story;

/// <summary>Shows a marker over an object in the world until the clip ends. The object is chosen when the clip begins.</summary>
public abstract class GameworldMarkerAsset : TutorialPlayableAsset<GameworldHighlightBehaviour>
{
    public ZoneVector3 Offset { get; init; }

    /// <summary>The settings with which the camera moves to the object. Without them, the camera doesn't move.</summary>
    public TimelineCameraControlSetting? Camera { get; set; }

    public override double NaturalDuration => DefaultDuration;

    /// <summary>Returns the object, or an invalid id if there is none.</summary>
    public abstract EntityId ChooseEntity();
}

public sealed class GameworldHighlightBehaviour : TutorialPlayableBehaviour<GameworldMarkerAsset>
{
    private EntityId _entityId;

    public override void OnClipDestroyed()
    {
        if (IsEntered && Locator.UiHighlightService.IsActive)
            OnExit();
    }

    protected override void OnEnter()
    {
        if (Clip is GameworldHighlightAsset)
            Locator.DeeplinkingGuidanceService.FinishActiveGuidance();
        _entityId = Clip.ChooseEntity();
        if (_entityId.IsInvalid)
            return;
        Locator.UiHighlightService.ShowHighlightMarker(_entityId, true, false, false, Clip.Offset, default);
        Clip.Camera?.Move(Locator.GameCamera, Locator.PositionOf(_entityId));
    }

    protected override void OnExit() => Locator.UiHighlightService.RemoveHighlightMarker(_entityId);
}

/// <summary>Shows a marker over an entity, and ends the current guidance.</summary>
public sealed class GameworldHighlightAsset : GameworldMarkerAsset, IPreloadEntities
{
    public required EntityReference EntityId { get; init; }

    public override EntityId ChooseEntity() => EntityId;

    public void GetEntitiesToPreload(HashSet<EntityId> entitiesToPreload) => entitiesToPreload.Add(EntityId);
}

public sealed class GameworldHighlightAnimalsFeedingSlotAsset : GameworldMarkerAsset
{
    public required Key Animal { get; init; }
    public bool IsEmpty { get; init; }

    public override EntityId ChooseEntity() => IsEmpty
        ? Locator.ZoneinfoService.Stage.AnimalFeed.GetEmptyFeedingSlotsForAnimal(Animal, Locator.Now)
        : Locator.ZoneinfoService.Stage.AnimalFeed.GetOccupiedFeedingSlotsForAnimal(Animal, Locator.Now);
}

public sealed class GameworldHighlightFarmPlotAsset : GameworldMarkerAsset
{
    public bool ReadyForConsumption { get; init; }

    /// <summary>Returns the object nearest to the camera. A marker farther away would seem to belong to something in front of it.</summary>
    public override EntityId ChooseEntity()
    {
        var eye = Locator.GameCamera.Camera.Transform.Position;
        return Locator.FarmPlots(ReadyForConsumption).OrderBy(plot => Vector3.Distance(Locator.PositionOf(plot), eye)).FirstOrDefault();
    }
}

/// <summary>Shows a marker over the object of a type that is nearest to the player's character.</summary>
public sealed class GameworldHighlightWorldObjectAsset : GameworldMarkerAsset
{
    public required Key ZoneType { get; init; }

    public override EntityId ChooseEntity()
    {
        var (player, location) =
            (Locator.ObjectOf(EntityIdConstants.PlayerCharacter).Transform.Position, Locator.ZoneinfoService.Stage.Location);
        return Locator.EntitiesOf(ZoneType)
            .OrderBy(entity => Vector3.DistanceSquared(location.GetWorldPositionFromEntity(entity).ToVector3(), player)).FirstOrDefault();
    }
}

public sealed class DeselectGameWorldObjectAsset : TutorialPlayableAsset<DeselectGameWorldObjectBehaviour>;

public sealed class DeselectGameWorldObjectBehaviour : TutorialPlayableBehaviour
{
    protected override void OnEnter() => Locator.WorldObjectSelectionService.DeselectGameWorldObject();
}
