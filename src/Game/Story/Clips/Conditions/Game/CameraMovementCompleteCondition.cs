/*
 * Met when the camera neither moves to a target nor zooms, leaving out a check that is switched
 * off.
 */
namespace Pallmere.Game.Story;

[Spare]
public sealed class CameraMovementCompleteCondition(bool waitForMovement = true, bool waitForZoom = true) : StateCondition(game =>
    !(waitForMovement && game.GameCamera.IsCurrentlyMovingToTarget()) && !(waitForZoom && game.GameCamera.IsZooming()));
