namespace Pallmere.Engine.Maths;

/// <summary>Random numbers for looks only. Rules of the game draw theirs from the zone's own generator.</summary>
public static class RandomExtensions
{
    extension(Random random)
    {
        public float Range(float from, float to) => from + (to - from) * random.NextSingle();

        public bool Chance(float probability) => random.NextSingle() < probability;

        public T Pick<T>(IReadOnlyList<T> items) => items[random.Next(items.Count)];
    }
}
