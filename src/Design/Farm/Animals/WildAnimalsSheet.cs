namespace Pallmere.Design;

internal sealed class WildAnimalsSheet : ISheet
{
    /// <summary>The fields of the wheel in their order. The screen has the same number of slots.</summary>
    private static readonly (int Trust, int Weight)[] Wheel = [(1, 4), (3, 3), (2, 4), (5, 1), (1, 4), (3, 3), (2, 4), (4, 2)];

    public void Write() => Thing(AE_fox, ZoneArchetype.AnimalEncounter, (3, 3)).Height(1.1f).With(new ZoneAnimalEncounterConfig
    {
        RequiredResearchAmount = 10,
        SpinCost = 3 * Energy,
        ResearchWheel = [.. Wheel.Select(slot => new AnimalEncounterWheelEntry { ResearchAmount = slot.Trust, Weight = slot.Weight })],
        Rewards = [60 * SoftCurrency, 2 * HardCurrency, 20 * CharacterXp],
    });
}
