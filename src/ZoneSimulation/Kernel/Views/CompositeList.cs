/*
 * Presents the containers' lists as one sequence, in the order of the containers. Count, the
 * indexer and the enumerator go through ListAt each time and cache nothing, so changes in the
 * containers show up at once. ListAt and FindList hand out a container's own list, so writing to
 * it changes the container.
 */
using System.Collections;

namespace Modules.ZoneSimulation.Logic.Collections;

/// <summary>Combines the lists of many containers into one without copying them.</summary>
public sealed class CompositeList<TContainerType, TDataType> : IReadOnlyList<TDataType>
{
    private readonly IReadOnlyList<TContainerType> _containerList;
    /// <summary>
    /// Returns a reference to the place where the container keeps its list, which lets ListAt store
    /// a new list there.
    /// </summary>
    private readonly InnerListResolver<TDataType, TContainerType> _containerListOfTDataTypeResolver;

    public CompositeList(
        IReadOnlyList<TContainerType> containerList, InnerListResolver<TDataType, TContainerType> containerListOfTDataTypeResolver)
    {
        _containerList = containerList;
        _containerListOfTDataTypeResolver = containerListOfTDataTypeResolver;
    }

    /// <summary>
    /// Walks through all containers on each read, and even this read stores an empty list in a
    /// container that has none.
    /// </summary>
    public int Count
    {
        get
        {
            var count = 0;
            for (var i = 0; i < ContainerCount; i++)
                count += ListAt(i).Count;

            return count;
        }
    }

    internal int ContainerCount => _containerList.Count;

    public TDataType this[int index]
    {
        get
        {
            // With lists of 2, 0 and 3 elements, index 3 becomes 1 after the first list, passes
            // the empty one and selects the second element of the third.
            var container = 0;
            while (index >= ListAt(container).Count)
                index -= ListAt(container++).Count;

            return ListAt(container)[index];
        }
    }

    public IEnumerator<TDataType> GetEnumerator()
    {
        for (var i = 0; i < ContainerCount; i++)
        {
            foreach (var data in ListAt(i))
                yield return data;
        }
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Returns a container's list, and creates it if it is missing.</summary>
    internal List<TDataType> ListAt(int container) => _containerListOfTDataTypeResolver(_containerList[container]) ??= [];

    /// <summary>
    /// The first container that matches the key wins. A missing container is an error, whereas a
    /// missing list is created.
    /// </summary>
    internal List<TDataType> FindList<TContainerKey>(Func<TContainerType, TContainerKey, bool> hasKey, TContainerKey key)
    {
        for (var i = 0; i < ContainerCount; i++)
        {
            if (hasKey(_containerList[i], key))
                return ListAt(i);
        }

        throw ViewRefusals.NoContainer(key);
    }
}
