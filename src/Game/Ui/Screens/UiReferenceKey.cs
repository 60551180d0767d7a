namespace Pallmere.Game.Ui;

/// <summary>What a place on a screen stands for: a type, perhaps of one entity, perhaps beside another type.</summary>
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
