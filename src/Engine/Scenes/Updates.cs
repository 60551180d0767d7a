namespace Pallmere.Engine.Scenes;

/// <summary>For components that work in every frame, with the world's tick.</summary>
public interface IUpdate
{
    void Update();
}

/// <summary>After routines, tweens, agents and animators have moved things.</summary>
public interface ILateUpdate
{
    void LateUpdate();
}

/// <summary>Once the camera stands where this frame is seen from.</summary>
public interface IAfterCameraUpdate
{
    void AfterCameraUpdate();
}

/// <summary>The last word before layout and drawing.</summary>
public interface IEndOfFrameUpdate
{
    void EndOfFrameUpdate();
}
