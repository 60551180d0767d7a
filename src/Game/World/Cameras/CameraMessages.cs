namespace Pallmere.Game.World;

/// <param name="CustomCamera">Needed for the mode of the same name only.</param>
public readonly record struct SwitchCameraEvent(
    GameCamera.CameraMode Mode, VirtualCamera? CustomCamera = null, SceneObject? LookAt = null) : IMessage;

public readonly record struct SwitchToDefaultCameraEvent : IMessage;

/// <summary>Shows or hides layers to the world camera.</summary>
public readonly record struct AdjustCameraLayerMaskEvent(uint LayerMask, bool Show) : IMessage;

/// <summary>Another virtual camera leads.</summary>
public readonly record struct CameraSwitchedEvent : IMessage;

/// <summary>The picture jumped.</summary>
public readonly record struct CameraCutEvent(Vector3 Position, Quaternion Rotation) : IMessage;

public readonly record struct CameraActivatedEvent(Vector3 Position, Quaternion Rotation) : IMessage;
