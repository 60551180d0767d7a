namespace Pallmere.Game.Diagnostics;

/// <summary>Logs when its object is activated and deactivated.</summary>
[Spare]
public sealed class GameObjectActivationTester : Component
{
    protected override void OnEnabled() => CoreLogger.Info($"GameObject {SceneObject.Name} Enabled");

    protected override void OnDisabled() => CoreLogger.Info($"GameObject {SceneObject.Name} Disabled");
}
