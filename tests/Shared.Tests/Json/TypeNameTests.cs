/*
 * Checks JSON that carries type names. Actions are written with their type, nested ids included,
 * and read back through an interface, so the name in the text decides what is created. A binder
 * turns names into types and accepts only those of the simulation.
 */
using Modules.ZoneSimulation.Actions;
using Modules.ZoneSimulation.Ids;
using Newtonsoft.Json;
using Pallmere.Shared.Json;

namespace Pallmere.Shared.Tests.Json;

public class TypeNameTests
{
    [Fact]
    public void An_action_keeps_its_type_even_if_the_text_names_another_module()
    {
        var json = PallmereJsonConvert.SerializeObjectWithType(new ZoneCollectAction { Id = new EntityId(7), ZoneType = default });
        Assert.StartsWith("""{"$type":"Modules.ZoneSimulation.Actions.ZoneCollectAction, Pallmere.ZoneSimulation",""", json);
        Assert.Contains("""Id":{"$type":"Modules.ZoneSimulation.Ids.EntityId, Pallmere.ZoneSimulation","Key":7}""", json);

        // Every module name in the text is replaced, yet the types are found: reading goes by the
        // name of the type and not by that of its module.
        var action = PallmereJsonConvert.DeserializeObjectWithType<ISinglePlayerAction>(json.Replace("Pallmere.ZoneSimulation", "Elsewhere"));
        Assert.Equal(7, Assert.IsType<ZoneCollectAction>(action).Id.Key);
    }

    /// <summary>
    /// In order: a member the action lacks, a type that does not exist, a type from outside the
    /// simulation, and a simulation type that is no action.
    /// </summary>
    [Theory]
    [InlineData("""{"$type":"Modules.ZoneSimulation.Actions.ZoneCollectAction, Pallmere.ZoneSimulation","Speed":3}""")]
    [InlineData("""{"$type":"Modules.ZoneSimulation.Actions.ZoneFlyAction, Pallmere.ZoneSimulation"}""")]
    [InlineData("""{"$type":"System.IO.FileInfo, System.Private.CoreLib","fileName":"x"}""")]
    [InlineData("""{"$type":"Modules.ZoneSimulation.Ids.EntityId, Pallmere.ZoneSimulation","Key":7}""")]
    public void Unknown_members_and_foreign_types_are_refused(string json) =>
        Assert.ThrowsAny<JsonException>(() => PallmereJsonConvert.DeserializeObjectWithType<ISinglePlayerAction>(json));

    [Theory]
    [InlineData("Modules.ZoneSimulation.Ids.EntityId", true)]
    [InlineData("System.IO.FileInfo", false)]
    public void Arguments_of_generic_types_come_from_the_same_module(string argument, bool isKnown)
    {
        var binder = new PallmereZoneSimulationSerializationBinder();
        var module = isKnown ? "Pallmere.ZoneSimulation" : "System.Private.CoreLib";
        // The argument stands in double brackets with its own module, as .NET writes generic
        // names. The outer type is known in both cases, so only the argument decides.
        var name = $"Modules.ZoneSimulation.Logic.Collections.SingleContainers.ZoneSetResolver`1[[{argument}, {module}]]";
        if (isKnown)
            Assert.Equal(typeof(EntityId), binder.BindToType(null, name).GenericTypeArguments.Single());
        else
            Assert.Throws<JsonSerializationException>(() => binder.BindToType(null, name));
    }
}
