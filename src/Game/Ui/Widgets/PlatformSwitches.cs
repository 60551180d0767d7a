namespace Pallmere.Game.Ui;

/// <summary>Its element exists only in a browser.</summary>
public sealed class IsActiveOnWebGl : Component
{
    protected override void OnCreated() => SceneObject.ActiveSelf = ApplicationHelper.IsWebGL();
}

/// <summary>Its element is left out on some platforms.</summary>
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
