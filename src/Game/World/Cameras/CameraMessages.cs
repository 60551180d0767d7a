namespace Pallmere.Game.World;

/// <param name="CustomCamera">Only used with <see cref="GameCamera.CameraMode.CustomCamera"/>.</param>
public readonly record struct SwitchCameraEvent(
    GameCamera.CameraMode Mode, VirtualCamera? CustomCamera = null, SceneObject? LookAt = null) : IMessage;

public readonly record struct SwitchToDefaultCameraEvent : IMessage;

/// <summary>Asks the world's camera to show or hide layers.</summary>
public readonly record struct AdjustCameraLayerMaskEvent(uint LayerMask, bool Show) : IMessage;

/// <summary>Published when another virtual camera becomes active.</summary>
public readonly record struct CameraSwitchedEvent : IMessage;

/// <summary>Published when the camera has jumped instead of moving smoothly.</summary>
public readonly record struct CameraCutEvent(Vector3 Position, Quaternion Rotation) : IMessage;

public readonly record struct CameraActivatedEvent(Vector3 Position, Quaternion Rotation) : IMessage;
