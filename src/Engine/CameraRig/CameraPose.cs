namespace Pallmere.Engine.CameraRig;

/// <summary>Where a camera stands and looks. A field of view of null keeps the camera's own.</summary>
public record struct CameraPose(Vector3 Position, Quaternion Rotation, float? FieldOfView);
