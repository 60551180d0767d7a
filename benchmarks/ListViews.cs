/*
 * Times lookups by id in three structures over the same 2000 records: a dictionary as the
 * baseline, a view over one list, and a view over the lists of ten stages. Fill puts each record
 * in the dictionary, the flat list and one stage, and then builds both views. The benchmarks cover
 * keys that exist, a key that doesn't, and a lookup right after a record was removed and added
 * again.
 */
using BenchmarkDotNet.Attributes;
using Modules.ZoneSimulation.Ids;
using Modules.ZoneSimulation.Logic.Collections;
using Modules.ZoneSimulation.Logic.Collections.SingleContainers;
using Modules.ZoneSimulation.State;

namespace Pallmere.Benchmarks;

/// <summary>What does finding a record through a view cost, compared with a plain dictionary?</summary>
[MemoryDiagnoser]
[MinColumn]
public class ListViews
{
    private const int Records = 2000;
    private const int Stages = 10;

    /// <summary>
    /// Random.Next never returns a negative number, so no record has this key.
    /// </summary>
    private static readonly EntityId _missing = new(-1);

    private readonly EntityId[] _keys = new EntityId[Records];
    private readonly Dictionary<EntityId, ZoneLocationState> _dictionary = [];
    private readonly List<ZoneLocationState> _list = [];
    private ZoneSingleContainerListResolver<ZoneLocationState, EntityId> _view = null!;
    private ZoneCompositeListResolver<ZoneStageState, ZoneLocationState, EntityId, EntityId> _stageView = null!;

    [GlobalSetup]
    public void Fill()
    {
        var stages = Enumerable.Range(0, Stages).Select(i => new ZoneStageState { EntityId = new(i), Locations = [] }).ToList();
        var random = new Random(1);
        for (var i = 0; i < Records; i++)
        {
            _keys[i] = new EntityId(random.Next());
            var record = new ZoneLocationState { EntityId = _keys[i] };
            _dictionary[record.EntityId] = record;
            _list.Add(record);
            // Deals the records out in turn, so each stage holds 200.
            stages[i % Stages].Locations.Add(record);
        }

        // Shuffled after the records were stored, so the lookups don't follow the order of the
        // list.
        random.Shuffle(_keys);
        _view = new(x => x.EntityId, _list);
        _stageView = new(x => x.EntityId, stages, x => ref x.Locations, (stage, id) => stage.EntityId == id);
    }

    /// <summary>
    /// One call looks up 2000 keys, and OperationsPerInvoke divides its time, so the result is per
    /// lookup. The sum is returned so that the lookups can't be optimised away.
    /// </summary>
    [Benchmark(Baseline = true, OperationsPerInvoke = Records)]
    public int Hit_dictionary()
    {
        var sum = 0;
        foreach (var key in _keys)
            sum += _dictionary.TryGetValue(key, out var record) ? record.EntityId.Key : 0;

        return sum;
    }

    [Benchmark(OperationsPerInvoke = Records)]
    public int Hit_list()
    {
        var sum = 0;
        foreach (var key in _keys)
            sum += _view.TryGet(key, out var record) ? record.EntityId.Key : 0;

        return sum;
    }

    [Benchmark(OperationsPerInvoke = Records)]
    public int Hit_stages()
    {
        var sum = 0;
        foreach (var key in _keys)
            sum += _stageView.TryGet(key, out var record) ? record.EntityId.Key : 0;

        return sum;
    }

    [Benchmark]
    public bool Miss_dictionary() => _dictionary.ContainsKey(_missing);

    [Benchmark]
    public bool Miss_list() => _view.Contains(_missing);

    [Benchmark]
    public bool Miss_stages() => _stageView.Contains(_missing);

    [Benchmark]
    public bool First_after_removal_dictionary()
    {
        var record = _dictionary[_keys[0]];
        _dictionary.Remove(_keys[0]);
        _dictionary.Add(_keys[0], record);
        return _dictionary.ContainsKey(_keys[1]);
    }

    [Benchmark]
    public bool First_after_removal_list()
    {
        // The record is added back so that the next call finds it again. The lookup asks for
        // another key, so the time includes whatever the view does after a change.
        var record = _view.Get(_keys[0]);
        _view.Remove(_keys[0]);
        _view.Add(record);
        return _view.Contains(_keys[1]);
    }
}
