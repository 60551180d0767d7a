namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key SpringMorning = NewKey(), Noon = NewKey(), Dusk = NewKey(), Frost = NewKey(), Night = NewKey();
}

/// <summary>Declares the weather conditions that a stage or a quest can use. Without one, a stage is sunny.</summary>
internal sealed class WeatherSheet : ISheet
{
    public void Write() =>
        Declare([Sun, SpringMorning, Noon, Dusk, Frost, Night], ZoneArchetype.WeatherConditionType, Group.WeatherCondition);
}
