/*
 * Deactivates its scene object at start if the current platform is listed; an empty list changes
 * nothing.
 */
namespace Pallmere.Game.Ui;

/// <summary>Removes its element on some platforms.</summary>
[Spare]
public sealed class PlatformSpecificObject : Component
{
    public PlatformKind[] DisabledPlatforms = [];

    protected override void OnStarted()
    {
        if (DisabledPlatforms.Contains(Platform.Current))
            SceneObject.ActiveSelf = false;
    }
}
