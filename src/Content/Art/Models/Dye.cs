namespace Pallmere.Content.Art;

/// <summary>The four colours that a dyed material brings. Where one is clear, what it would colour isn't there.</summary>
public enum Dye : byte
{
    None,
    R,
    G,
    B,
    A,
}
