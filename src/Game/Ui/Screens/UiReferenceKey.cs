namespace Pallmere.Game.Ui;

/// <summary>Identifies a place on a screen by what it shows: a type, possibly of one entity, and possibly beside another type.</summary>
public readonly record struct UiReferenceKey(
    Key ZoneType, EntityReference EntityFilter = default, Key TypeFilter = default)
{
    public bool IsValid => ZoneType != default || EntityFilter.IsValid;
}

public readonly record struct UiReferenceAddedEvent(UiReferenceKey Reference) : IMessage;
