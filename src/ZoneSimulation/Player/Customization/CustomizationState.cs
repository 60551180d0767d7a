/*
 * Describes a complete look as one value, so that two looks can be compared with ==.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public record struct ZonePlayerCustomizationState
{
    public bool IsFemale;
    public Key SkinTone;
    public Key HairColor;
    public Key HairStyle;
    public Key Face;
    public Key Outfit;

    /// <summary>
    /// Mixes in the same fields that equality compares. The product soon leaves the range of int,
    /// as 397 to the fourth power is about 24.8 billion, so it must wrap.
    /// </summary>
    public readonly override int GetHashCode()
    {
        unchecked
        {
            var hash = IsFemale ? 1 : 0;
            hash = (hash * 397) ^ (int)SkinTone;
            hash = (hash * 397) ^ (int)HairColor;
            hash = (hash * 397) ^ (int)HairStyle;
            hash = (hash * 397) ^ (int)Face;
            return (hash * 397) ^ (int)Outfit;
        }
    }
}
