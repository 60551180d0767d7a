namespace Pallmere.Game.Ui;

/// <summary>Removes its element everywhere but in a browser.</summary>
public sealed class IsActiveOnWebGl : Component
{
    protected override void OnCreated() => SceneObject.ActiveSelf = ApplicationHelper.IsWebGL();
}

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
