namespace Pallmere.Game.Story;

/// <summary>Finds an element whose key isn't known in advance.</summary>
public abstract class UiReferenceQuery : ConfiguredAsset
{
    public abstract UiReferenceKey FindReference();
}
