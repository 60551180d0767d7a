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
        // The marker of a skipped lesson vanishes at once, and the player would look at a place without knowing why.
        if (!Timeline.IsSkipped)
            Clip.Camera?.Move(Locator.GameCamera, Locator.PositionOf(_entityId));
    }

    protected override void OnExit() => Locator.UiHighlightService.RemoveHighlightMarker(_entityId);
}
