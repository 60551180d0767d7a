namespace Pallmere.Content.World;

/// <summary>The vegetation on a piece of ground.</summary>
public enum Growth : byte
{
    None,
    Grass,
    ThinGrass,
    Daisies,
    Poppies,
    Lavender,
    Reeds,

    /// <summary>Small stones in thin grass, as found beside a path.</summary>
    Verge,
}
