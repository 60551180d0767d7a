namespace Pallmere.Game.Story;

// This part shows a guidance in the world: it moves the camera, and adds the markers and the glow.
public sealed partial class DeepLinkGuidanceService
{
    private const float GlideSeconds = 0.5f;

    private void ProvideGuidanceForClosestTarget()
    {
        // The card of a landmark could cover the target.
        _visualProgressionUpgradeService.SetSelectedBuilding(Key.None);
        MoveCameraToClosestTarget();
        SetTargetHighlightsVisible(true);
    }

    private void ActivateAutoGuidanceTargetHighlights()
    {
        SetTargetHighlightsVisible(true);
        if (State.FocusCameraOnNextAutoGuidance && !_cinematicService.HasPendingCinematic() && !_interruptionService.IsShowingNews())
            MoveCameraToClosestTarget();
        ResetFocusCameraOnNextAutoGuidance();
    }

    private void DeactivateTargetHighlights() => SetTargetHighlightsVisible(false);

    private void SetTargetHighlightsVisible(bool activate)
    {
        var isHidden = CurrentGuidance.Response == GuidanceResponse.FoundInStageHidden;
        foreach (var target in CurrentGuidance.TargetLocations ?? [])
        {
            if (activate)
                Highlight(target, isHidden);
            else
                RemoveHighlight(target.EntityId);
        }
    }

    private void Highlight(GuidanceInfo target, bool isHidden)
    {
        _uiHighlightService.ShowHighlightMarker(
            target.EntityId, showPositionMarker: !HasArchetype(target.EntityId, ZoneArchetype.ProgressionBuilding),
            showDirectionMarker: true, isHidden, target.Offset, target.CameraMoveOffset);
        if (!isHidden)
            _highlightService.HighlightWorldObject(target.EntityId);
    }

    /// <summary>When the game stops, these two services may have stopped first.</summary>
    private void RemoveHighlight(EntityId entity)
    {
        if (_uiHighlightService.IsActive)
            _uiHighlightService.RemoveHighlightMarker(entity);
        if (_highlightService.IsActive)
            _highlightService.RemoveHighlight(entity);
    }

    /// <summary>Moves the camera to the closest target. It looks down steeply if it would otherwise only see a roof.</summary>
    private void MoveCameraToClosestTarget()
    {
        var target = CurrentGuidance.TargetLocations![0];
        if (_gameWorldReferenceService.GameCamera is not { } camera || !TryFindCameraGoal(target, camera, out var goal))
            return;
        camera.MoveCameraTarget(goal, GlideSeconds, Eases.OutQuad);
        camera.LookOverRoofs(WillBeHidden(target) && !WillBeHidden(target, looksOverRoofs: true));
    }

    private bool WillBeHidden(GuidanceInfo target, bool looksOverRoofs = false) => target.IsUnveiled
        && _gameWorldReferenceService.GameCamera is { } camera && TryFindCameraGoal(target, camera, out var goal)
        && _plainSight.IsHiddenFrom(camera.FindEyeOver(goal, looksOverRoofs), target.EntityId);

    private bool TryFindCameraGoal(GuidanceInfo target, GameCamera camera, out Vector3 goal)
    {
        var isThere = GuidedPlace.TryFind(_infoService, target.EntityId, out var place);
        goal = place.Position + target.Offset.ToVector3();
        var middle = goal + VectorMaths.Up * (place.Size.Y / 2);
        if (isThere && target.IsUnveiled && RayCastTerrainBehindFocusTarget(middle, goal, camera.Camera.Transform.Forward, out var ground))
            goal = ground;
        return isThere;
    }

    /// <summary>
    /// Finds the point on the ground that the camera must look at, so that the middle of the object is in the middle of the picture.
    /// </summary>
    private bool RayCastTerrainBehindFocusTarget(Vector3 focusPosition, Vector3 targetPosition, Vector3 forward, out Vector3 position)
    {
        position = default;
        if (!_rayCastService.RayCastNearestHit(focusPosition, forward, _rayCastService.TerrainLayerMask, out var hit))
            return false;
        var distance = MathF.Abs(forward.Y) < 1e-6f ? 0 : (targetPosition.Y - focusPosition.Y) / forward.Y;
        position = targetPosition.Y > hit.Point.Y ? focusPosition + forward * distance : hit.Point;
        return true;
    }

    private bool HasArchetype(EntityId entity, ZoneArchetype archetype) =>
        GuidedPlace.TryFind(_infoService, entity, out var place) && ZoneKeyLookUp.HasArchetypeType(place.Type, archetype);
}
