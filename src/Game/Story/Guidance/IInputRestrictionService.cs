namespace Pallmere.Game.Story;

/// <summary>What tutorials and cinematics keep from the player.</summary>
public interface IInputRestrictionService
{
    bool IsCameraDraggingDisabled();

    bool IsCameraZoomDisabled();
}
