namespace Pallmere.Game.Shop;

/// <summary>The things that the films show. Each of the types has a model for screens.</summary>
public sealed class FilmReel(params Key[] exhibits) : ConfiguredAsset
{
    public const float Seconds = 8;
    public const int Shots = 3;

    public Key[] Exhibits => exhibits;
}
