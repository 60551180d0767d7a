namespace Modules.ZoneSimulation.State;

[JsonRecord]
public record struct ZonePlayerCustomizationState
{
    public bool IsFemale;
    public ZoneTypeNames.Key SkinTone;
    public ZoneTypeNames.Key HairColor;
    public ZoneTypeNames.Key HairStyle;
    public ZoneTypeNames.Key Face;
    public ZoneTypeNames.Key Outfit;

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
