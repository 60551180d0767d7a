namespace Pallmere.Engine.Tweens;

/// <summary>
/// Converts the share of a tween's time that has passed into the share of its way, both from 0 to 1. The At method of a <see
/// cref="KeyCurve"/> can be used too.
/// </summary>
public delegate float Ease(float time);
