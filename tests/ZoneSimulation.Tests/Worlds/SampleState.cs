/*
 * Creates the saved game that a World starts from: one home stage and a level 1 player with a
 * fixed random seed, so that runs repeat. FillLists completes these records and also those of
 * SampleDesign.
 */
using System.Collections;

namespace Pallmere.ZoneSimulation.Tests.Worlds;

internal static class SampleState
{
    public static ZoneStateContainer Create()
    {
        var player = new ZonePlayerState
        {
            Id = "player",
            Name = "Robin",
            SoftCurrency = 100,
            HardCurrency = 10,
            PlayerCharacterEntity = EntityIdConstants.PlayerCharacter,
            CurrentStage = EntityIdConstants.HomeStage,
            RngState = RngHelper.GetStateFromSeed(1),
            LevelData = [new ZoneLevelState { ZoneType = Key.PlayerCharacter, Level = 1 }],
        };

        return new ZoneStateContainer([FillLists(new ZoneStageState { EntityId = EntityIdConstants.HomeStage })], FillLists(player), []);
    }

    /// <summary>Adds the empty lists to a record that its document would contain.</summary>
    public static T FillLists<T>(T record)
        where T : class
    {
        foreach (var field in typeof(T).GetFields())
        {
            // Looks at public fields only, not at properties, and keeps lists that are already
            // set. The declared type must have a parameterless constructor, or CreateInstance
            // throws.
            if (field.FieldType.IsAssignableTo(typeof(IList)) && field.GetValue(record) == null)
                field.SetValue(record, Activator.CreateInstance(field.FieldType));
        }

        return record;
    }
}
