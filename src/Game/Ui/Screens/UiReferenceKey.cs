namespace Pallmere.Game.Ui;

/// <summary>Identifies a place on a screen by what it shows: a type, possibly of one entity, and possibly beside another type.</summary>
public readonly record struct UiReferenceKey(
    Key ZoneType, EntityReference EntityFilter = default, Key TypeFilter = default)
{
    public bool IsValid => ZoneType != default || EntityFilter.IsValid;
}

public sealed class UiReferenceKeyComparer : IEqualityComparer<UiReferenceKey>
{
    public bool Equals(UiReferenceKey x, UiReferenceKey y) => x == y;

    public int GetHashCode(UiReferenceKey key) =>
        key.EntityFilter != EntityReference.Invalid ? key.EntityFilter.Key : (int)key.ZoneType;
}

public readonly record struct UiReferenceAddedEvent(UiReferenceKey Reference) : IMessage;
