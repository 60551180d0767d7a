using System.Reflection;
using Modules.ZoneSimulation;
using Modules.ZoneSimulation.Config;
using Modules.ZoneSimulation.Ids;
using Modules.ZoneSimulation.Logic;

namespace Pallmere.Game.Tests;

/// <summary>
/// A simulation with one stage of 20 x 30 units, whose corner is at (10, 0, 20), and a player who is there. Barns can be moved and silos
/// can't.
/// </summary>
public static class StageInfo
{
    public static readonly EntityId Stage = new(7);

    public static InfoService Create() => new()
    {
        GameDesign = new ZoneGameDesignAccess(new ZoneConfigContainer([], new ZonePlayerConfig
        {
            StageMetaConfig = [new ZoneStageMetaConfig { StageId = Stage, Width = 40, Height = 60, OffsetX = 10, OffsetZ = 20 }],
            FootprintConfig = [new ZoneFootprintConfig { ZoneType = Key.Barn, GridSizeX = 4, GridSizeY = 2, CanBeMoved = true },
                new ZoneFootprintConfig { ZoneType = Key.Silo }],
        }, new ZoneGuildConfig())),
        Player = OneAnswer.For<IZonePlayerInfo>(OneAnswer.For<IZoneStageInfo>(Stage)),
    };

    /// <summary>Returns the same object for every request for its type.</summary>
    public class OneAnswer : DispatchProxy
    {
        private object _answer = null!;

        public static T For<T>(object answer)
            where T : class
        {
            var proxy = Create<T, OneAnswer>();
            ((OneAnswer)(object)proxy)._answer = answer;
            return proxy;
        }

        protected override object Invoke(MethodInfo? method, object?[]? args) =>
            method!.ReturnType.IsInstanceOfType(_answer) ? _answer : throw new NotSupportedException(method.Name);
    }
}
