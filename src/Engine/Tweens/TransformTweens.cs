namespace Pallmere.Engine.Tweens;

/// <summary>Tweens that move, turn, scale or fade a scene object. The object owns them.</summary>
public static class TransformTweens
{
    extension(Transform transform)
    {
        public Tween TweenPosition(Vector3 to, float seconds) =>
            Tween.Value(() => transform.Position, to, seconds, value => transform.Position = value).For(transform.SceneObject);

        public Tween TweenScale(Vector3 to, float seconds) =>
            Tween.Value(() => transform.LocalScale, to, seconds, value => transform.LocalScale = value).For(transform.SceneObject);

        /// <summary>
        /// Makes the scale swing around its start and return to it. The elasticity, from 0 to 1, is how far it swings below the start
        /// compared with above it.
        /// </summary>
        public Tween PunchScale(Vector3 punch, float seconds, int swingsPerSecond = 10, float elasticity = 1)
        {
            var start = transform.LocalScale;
            var swings = Math.Max(2, MathF.Round(swingsPerSecond * seconds));
            return Tween.Value(0, 1, seconds, t => transform.LocalScale = start + punch * Swing(t, swings, elasticity))
                .With(Eases.Linear)
                .For(transform.SceneObject);
        }
    }

    private static float Swing(float time, float swings, float elasticity)
    {
        if (time >= 1)
            return 0;
        var swing = MathF.Sin(time * swings * MathF.PI) * (1 - time);
        return swing < 0 ? swing * elasticity : swing;
    }
}
