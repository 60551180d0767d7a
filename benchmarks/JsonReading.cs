/*
 * Compares three ways to read the same JSON document into a ZoneStageConfig: the generated formats
 * as the baseline, System.Text.Json with a source-generated context, and Newtonsoft.Json.
 * WriteDocument builds one artificial stage, serializes it with StreamingJson and keeps the bytes
 * in _document, which each benchmark reads from the start. All three readers therefore have to
 * accept the form that StreamingJson writes.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using BenchmarkDotNet.Attributes;
using Modules.GameEnums;
using Modules.ZoneSimulation.Config;
using Modules.ZoneSimulation.Data;
using Modules.ZoneSimulation.Ids;
using Newtonsoft.Json;
using Pallmere.Core.Json;
using Pallmere.Shared.Json;

namespace Pallmere.Benchmarks;

/// <summary>How long does the design document of a large stage take, by the generated formats and by the general readers?</summary>
[MemoryDiagnoser]
public class JsonReading
{
    private const int Objects = 5_200;

    private byte[] _document = [];

    [GlobalSetup]
    public void WriteDocument()
    {
        GeneratedJsonInitializer.InitializeGeneratedResolver();
        _document = StreamingJson.Serialize(MakeStage());
        Console.WriteLine($"// {_document.Length:N0} bytes");
    }

    [Benchmark(Baseline = true)]
    public ZoneStageConfig Generated() => StreamingJson.Deserialize<ZoneStageConfig>(_document);

    [Benchmark]
    public ZoneStageConfig? SystemTextJson() =>
        System.Text.Json.JsonSerializer.Deserialize(_document, StageContext.Default.ZoneStageConfig);

    [Benchmark]
    public ZoneStageConfig? NewtonsoftJson()
    {
        // Newtonsoft.Json reads text rather than bytes, so its time includes decoding through a
        // StreamReader.
        using var reader = new JsonTextReader(new StreamReader(new MemoryStream(_document)));
        return new Newtonsoft.Json.JsonSerializer().Deserialize<ZoneStageConfig>(reader);
    }

    private static ZoneStageConfig MakeStage()
    {
        // The fixed seed gives the same stage on each run, so that times can be compared.
        var random = new Random(1);
        var types = Enum.GetValues<Key>();
        var stage = new EntityId(random.Next());
        // ToList draws the ids once. A lazy sequence would draw new numbers on each pass, and the
        // markers, types and objects would no longer share their ids.
        var ids = Enumerable.Range(0, Objects).Select(_ => new EntityId(random.Next())).ToList();
        // The first 100 ids name the markers and the unveil groups, and all 5,200 get a type and
        // an object. Each group lists 200 cells, so the groups alone hold 20,000 cell numbers.
        return new ZoneStageConfig
        {
            StageId = stage,
            Name = "Home",
            StageMarkers = [.. ids.Take(100).Select(id => new ZoneMarkerConfig { Entity = id, StageId = stage, X = random.Next(200) })],
            StageUnveilGroups = [.. ids.Take(100).Select(id => new ZoneStageUnveilGroupConfig
            {
                Id = new(id.Key), StageId = stage, UnveilGroupNeighbors = [new(ids[0].Key), new(ids[1].Key)],
                Cells = [.. Enumerable.Range(0, 200).Select(_ => random.Next(40_000))],
            })],
            ZoneTypeConfigs = [.. ids.Select(id => new ZoneTypeConfig { EntityId = id, ZoneType = random.GetItems(types, 1)[0] })],
            StageObjects = [.. ids.Select(id => new ZoneWorldObjectConfig
            {
                EntityId = id, StageId = stage, UnveilAreaId = new(ids[random.Next(100)].Key), X = random.Next(200), Y = random.Next(200),
                FootprintRotation = random.Next(4), ViewRotation = random.Next(360), Hidden = random.Next(10) == 0,
            })],
        };
    }
}

[JsonSourceGenerationOptions(IncludeFields = true, UseStringEnumConverter = true)]
[JsonSerializable(typeof(ZoneStageConfig))]
internal sealed partial class StageContext : JsonSerializerContext;
