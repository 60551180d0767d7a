namespace Pallmere.Engine.Scenes;

/// <summary>Called in every frame, together with the tick of the world.</summary>
public interface IUpdate
{
    void Update();
}

/// <summary>Called after routines, tweens, agents and animators have moved things.</summary>
public interface ILateUpdate
{
    void LateUpdate();
}

/// <summary>Called when the camera has its final place in this frame.</summary>
public interface IAfterCameraUpdate
{
    void AfterCameraUpdate();
}

/// <summary>Called last, before layout and drawing.</summary>
public interface IEndOfFrameUpdate
{
    void EndOfFrameUpdate();
}
