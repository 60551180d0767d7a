namespace Pallmere.Game.World;

/// <summary>Gives the shaders the position of its object, so that plants bend away from it.</summary>
public sealed class UpdatePlayerPosition : Component, IUpdate
{
    private static readonly ShaderProperty CharacterPositionProperty = "_CharacterPosition";

    private Vector3 _lastPosition;

    public void Update()
    {
        if (Transform.Position == _lastPosition)
            return;
        _lastPosition = Transform.Position;
        ShaderGlobals.Values.Set(CharacterPositionProperty, new Vector4(_lastPosition, 0));
    }
}
