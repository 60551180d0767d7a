/*
 * Connects lists, key functions and comparers to views. Where a list is passed by reference, a
 * missing one is created and stored in the owner's field, so that owner and view share the same
 * list. Composite views get a list in each of their containers first. Views entered in a DataCache
 * can be reset together with InvalidateCaches; methods that take no cache return a view that the
 * caller has to look after.
 */
namespace Modules.ZoneSimulation.Logic.Collections;

/// <summary>
/// Creates the views that find records by key. A view uses the list of the record that owns it, and creates the list if it is missing. Keys
/// are compared by their own equality unless a comparer is given.
/// </summary>
public static class ZoneDataAccessFactory
{
    /// <summary>
    /// The view receives the list object and not the field, so assigning another list to the field
    /// later doesn't reach the view. Change the contents of the list instead, or create the view
    /// again.
    /// </summary>
    public static ZoneSingleContainerListResolver<TDataType, TKeyType> CreateSingleContainerListResolver<TDataType, TKeyType>(
        Func<TDataType, TKeyType> referenceIdResolver, ref List<TDataType> list, DataCache cache, IEqualityComparer<TKeyType>? comparer = null)
        where TDataType : struct
        where TKeyType : notnull =>
        cache.Enter(new ZoneSingleContainerListResolver<TDataType, TKeyType>(referenceIdResolver, list ??= [], comparer));

    /// <summary>
    /// No cache is taken here, so InvalidateCaches doesn't reach this view.
    /// </summary>
    public static IZoneMultiKeySingleContainerListWriteAccess<TDataType, TPrimaryKeyType, TSecondaryKeyType>
        CreateSingleContainerListResolver<TDataType, TPrimaryKeyType, TSecondaryKeyType>(
            Func<TDataType, TPrimaryKeyType> referenceIdResolver,
            Func<TDataType, TSecondaryKeyType> secondaryKeyListResolver,
            ref List<TDataType> list)
        where TDataType : struct =>
        new ZoneMultiKeySingleContainerListResolver<TDataType, TPrimaryKeyType, TSecondaryKeyType>(
            referenceIdResolver, secondaryKeyListResolver, list ??= []);

    /// <summary>Creates a view with an index, for lists that are read often.</summary>
    public static IZoneDuplicateKeysListWriteAccess<TDataType, TKeyType> SingleListDuplicateKey<TDataType, TKeyType>(
        Func<TDataType, TKeyType> referenceIdResolver, ref List<TDataType> list, IEqualityComparer<TKeyType>? comparer = null)
        where TKeyType : notnull =>
        new ZoneDuplicateKeysListResolver<ContainerClass<TDataType>, TDataType, TKeyType>(
            [new ContainerClass<TDataType> { Data = list ??= [] }], container => ref container.Data, referenceIdResolver, comparer);

    /// <summary>Creates a view without an index, for short lists.</summary>
    public static IZoneDuplicateKeysListWriteAccess<TDataType, TKeyType> CreateDuplicateKeysSingleContainerWrite<TDataType, TKeyType>(
        Func<TDataType, TKeyType> referenceIdResolver, ref List<TDataType> list, IEqualityComparer<TKeyType>? comparer = null) =>
        new ZoneDuplicateKeysSingleContainerListResolver<TDataType, TKeyType>(list ??= [], referenceIdResolver, comparer);

    public static IZoneSetWriteAccess<TDataType> CreateSetResolver<TDataType>(ref List<TDataType> list, DataCache cache)
        where TDataType : notnull =>
        cache.Enter(new ZoneSetResolver<TDataType>(list ??= []));

    /// <summary>
    /// The getter and setter receive a position in the list, not a key, and have to work on the
    /// same list that is passed here. If a key is found at position 3, Set calls fieldSetter(3,
    /// value). This lets the caller change one field of an element that is a struct, which the view
    /// couldn't do through a copy.
    /// </summary>
    public static IZoneDictionaryWriteAccess<TKeyType, TDataType> CreateDictionaryResolverWrite<TListType, TKeyType, TDataType>(
        ref List<TListType> list,
        Func<TListType, TKeyType> keyResolver,
        Func<int, TDataType> fieldGetter,
        Action<int, TDataType> fieldSetter,
        DataCache cache)
        where TKeyType : notnull
        where TDataType : struct =>
        cache.Enter(new ZoneDictionaryResolver<TListType, TKeyType, TDataType>(list ??= [], keyResolver, fieldGetter, fieldSetter));

    /// <summary>
    /// The list has to exist already: it isn't passed by reference, and nothing is created here.
    /// </summary>
    public static IZoneDictionaryReadAccess<TKeyType, TDataType> CreateDictionaryResolverRead<TListType, TKeyType, TDataType>(
        IReadOnlyList<TListType> list, Func<TListType, TKeyType> keyResolver, Func<int, TDataType> fieldGetter, DataCache cache)
        where TKeyType : notnull
        where TDataType : struct =>
        cache.Enter(new ZoneDictionaryResolverRead<TListType, TKeyType, TDataType>(list, keyResolver, fieldGetter));

    /// <summary>
    /// Unlike the composite views, this one doesn't create missing lists in advance. GetList
    /// returns null for them, and GetWritableList creates them when they are needed.
    /// </summary>
    public static IZoneDictionaryListWriteAccess<TDataType, TKeyType> CreateDictionaryListResolver<TContainerType, TDataType, TKeyType>(
        IReadOnlyList<TContainerType> containerList,
        Func<TContainerType, TKeyType> keyResolver,
        InnerListResolver<TDataType, TContainerType> fieldResolver,
        DataCache cache)
        where TKeyType : notnull =>
        cache.Enter(new ZoneDictionaryListResolver<TContainerType, TDataType, TKeyType>(containerList, keyResolver, fieldResolver));

    /// <summary>
    /// Creates a view of the lists of many containers. If it isn't added to a cache, its index has to be reset through the view itself.
    /// </summary>
    public static IZoneCompositeListWriteAccess<TDataType, TKeyType, EntityId> CreateZoneCompositeListResolver<TContainerType, TDataType, TKeyType>(
        IReadOnlyList<TContainerType> containerList,
        InnerListResolver<TDataType, TContainerType> innerListResolver,
        Func<TDataType, TKeyType> referenceIdResolver,
        DataCache? cache = null,
        IEqualityComparer<TKeyType>? comparer = null)
        where TContainerType : IContainerWithKey<EntityId>
        where TDataType : struct
        where TKeyType : notnull
    {
        // Covers the containers present at this moment. A container added later gets no list from
        // this call.
        InitCompositeContainer(containerList, innerListResolver);
        var view = new ZoneCompositeListResolver<TContainerType, TDataType, TKeyType, EntityId>(
            referenceIdResolver, containerList, innerListResolver, HasKey, comparer);
        return cache == null ? view : cache.Enter(view);
    }

    /// <summary>Creates a view that combines the same list of every stage.</summary>
    public static IZoneCompositeListWriteAccess<TDataType, TKeyType, EntityId> CreateZoneDataAccess<TDataType, TKeyType>(
        ZoneStateContainer stateContainer,
        InnerListResolver<TDataType, ZoneStageState> innerListResolver,
        Func<TDataType, TKeyType> referenceIdResolver,
        DataCache cache)
        where TDataType : struct
        where TKeyType : notnull =>
        CreateZoneCompositeListResolver(stateContainer.Stages, innerListResolver, referenceIdResolver, cache);

    /// <summary>
    /// No comparer can be given, so the values are compared by their default equality.
    /// </summary>
    public static IZoneCompositeSetWriteAccess<TDataType, EntityId> CreateCompositeSet<TContainerType, TDataType>(
        IReadOnlyList<TContainerType> containerList, InnerListResolver<TDataType, TContainerType> innerListResolver, DataCache cache)
        where TContainerType : IContainerWithKey<EntityId>
        where TDataType : notnull
    {
        InitCompositeContainer(containerList, innerListResolver);
        return cache.Enter(new ZoneCompositeSetResolver<TContainerType, TDataType, EntityId>(containerList, innerListResolver, HasKey));
    }

    public static IZoneRecipesResolverWriteAccess CreateRecipeListResolver(ref List<ZoneRecipeConfig> list, DataCache cache) =>
        cache.Enter(new ZoneRecipeListResolver(list ??= []));

    /// <summary>
    /// Has to run after lists were changed without their views, because positions kept in an index
    /// may then point to other records or past the end of the list.
    /// </summary>
    public static void InvalidateCaches(DataCache cache)
    {
        foreach (var access in cache.CachedAccesses)
            access.InvalidateIndexLookupCache();
    }

    /// <summary>
    /// The resolver returns the field by reference, so the assignment stores the new list in the
    /// container itself. Lists that exist are left as they are.
    /// </summary>
    private static void InitCompositeContainer<TContainerType, TDataType>(
        IEnumerable<TContainerType> containers, InnerListResolver<TDataType, TContainerType> innerListResolver)
    {
        foreach (var container in containers)
            innerListResolver(container) ??= [];
    }

    /// <summary>
    /// Given to the composite views as their container test, so that the EntityId passed to Add
    /// selects the container with an equal ContainerKey.
    /// </summary>
    private static bool HasKey<TContainerType>(TContainerType container, EntityId key)
        where TContainerType : IContainerWithKey<EntityId> =>
        container.ContainerKey == key;

    /// <summary>All views of one owner, so that their indices can be reset together.</summary>
    public sealed class DataCache
    {
        /// <summary>
        /// Holds the views themselves, so they stay in memory as long as the cache does.
        /// </summary>
        public List<IZoneDataCachedAccess> CachedAccesses { get; } = [];

        /// <summary>
        /// Returns the same view with its own type, so that a factory method can register and
        /// return it in one expression. The constraint admits only views that can be reset.
        /// </summary>
        internal T Enter<T>(T access)
            where T : IZoneDataCachedAccess
        {
            CachedAccesses.Add(access);
            return access;
        }
    }
}
