namespace Pallmere.Engine.Animations;

/// <summary>Sets the bones for a moment of a clip, given in seconds.</summary>
public delegate void Movement(Pose pose, float time);
