namespace Pallmere.Game.Ui;

/// <summary>Removes its element everywhere but in a browser.</summary>
public sealed class IsActiveOnWebGl : Component
{
    protected override void OnCreated() => SceneObject.ActiveSelf = ApplicationHelper.IsWebGL();
}
