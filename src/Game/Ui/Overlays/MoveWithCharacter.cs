namespace Pallmere.Game.Ui;

/// <summary>Keeps an element of a screen over the player's character.</summary>
[Spare]
public sealed class MoveWithCharacter : Component, IEndOfFrameUpdate
{
    [Install] public IGameWorldReferenceService WorldReferenceService = null!;

    /// <summary>The height above the character's feet, in world units.</summary>
    public float HeightOffset;

    public void EndOfFrameUpdate() => AlignToCharacter();

    public void AlignToCharacter()
    {
        if (WorldReferenceService is not { PlayerCharacter: { } character, GameCamera: { } camera })
            return;
        var pixel = ScreenSpaceUtil.WorldToDeviceSpace(character.Transform.Position + VectorMaths.Up * HeightOffset, camera.Camera);
        Transform.LocalPosition = new Vector3(((Rectangle)SceneObject.Parent!.Transform).ToElement(pixel), Transform.LocalPosition.Z);
    }
}
