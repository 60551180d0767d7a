namespace Pallmere.Content.Art;

/// <summary>The four colours that a dyed material provides. If a colour is transparent, the part with that colour isn't visible.</summary>
public enum Dye : byte
{
    None,
    R,
    G,
    B,
    A,
}
