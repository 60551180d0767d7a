namespace Pallmere.Engine.Maths;

public static class Smoothing
{
    /// <summary>Rises smoothly from 0 to 1 while the value goes from one bound to the other. The bounds may also fall.</summary>
    public static float Rise(float from, float to, float value)
    {
        var t = Math.Clamp((value - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>
    /// Moves a value towards its target, quickly at first and then softly, never beyond it. The smooth time is roughly how long this takes;
    /// the caller keeps the velocity between calls.
    /// </summary>
    public static float Step(float current, float target, ref float velocity, float smoothTime, float deltaTime)
    {
        var speed = 2 / Math.Max(0.0001f, smoothTime);
        var x = speed * deltaTime;
        var decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        var change = current - target;
        var pull = (velocity + speed * change) * deltaTime;
        velocity = (velocity - speed * pull) * decay;
        var output = target + (change + pull) * decay;
        if (target - current > 0 != output > target)
            return output;
        velocity = 0;
        return target;
    }
}
