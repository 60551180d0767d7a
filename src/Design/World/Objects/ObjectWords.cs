namespace Pallmere.Design;

public static partial class Words
{
    /// <summary>
    /// Declares an object that covers cells and can't be moved. Screens show a photograph of its model, except for animals, which have
    /// drawn icons.
    /// </summary>
    public static KeyDraft Thing(Key key, ZoneArchetype archetype, (int X, int Y) size)
    {
        var thing = Declare(key, archetype, Group.WorldObject).WithDefault(FootprintOf(key, size));
        return archetype is ZoneArchetype.Animals or ZoneArchetype.Blocker or ZoneArchetype.SpawnPoint
            ? thing
            : thing.In(Group.GenerateTexture);
    }

    public static ZoneFootprintConfig FootprintOf(Key key, (int X, int Y) size) =>
        new() { ZoneType = key, GridSizeX = size.X, GridSizeY = size.Y };
}

public sealed partial class KeyDraft
{
    /// <summary>
    /// Sets the height in world units, which is used for the arrow above the object and for its placeholder. Without it, the height is
    /// estimated from the footprint.
    /// </summary>
    public KeyDraft Height(float height)
    {
        Draft.Current.Later(Phase.Changes, () => Placeholders.Add(_asset, height));
        return this;
    }
}
