/*
 * Separates reading from writing for records that are identified by a primary and a secondary key
 * together. The write interface extends the read one, so code that only reads can be given the
 * narrower type.
 */
namespace Modules.ZoneSimulation;

/// <summary>Records with a pair of keys.</summary>
public interface IZoneMultiKeySingleContainerListReadAccess<TDataType, in TPrimaryKeyType, in TSecondaryKeyType>
    where TDataType : struct
{
    bool Contains(TPrimaryKeyType primaryId, TSecondaryKeyType secondaryId);

    /// <summary>
    /// The result is nullable because records are structs, so null can be told apart from a record
    /// full of default values.
    /// </summary>
    TDataType? TryGet(TPrimaryKeyType primaryId, TSecondaryKeyType secondaryId);

    TDataType Get(TPrimaryKeyType primaryId, TSecondaryKeyType secondaryId);

    /// <summary>Returns all records with the primary key in a new list.</summary>
    List<TDataType> Get(TPrimaryKeyType primaryId);

    IReadOnlyList<TDataType> GetList();
}

public interface IZoneMultiKeySingleContainerListWriteAccess<TDataType, in TPrimaryKeyType, in TSecondaryKeyType>
    : IZoneMultiKeySingleContainerListReadAccess<TDataType, TPrimaryKeyType, TSecondaryKeyType>
    where TDataType : struct
{
    /// <summary>
    /// No keys are passed here or to Set, so they have to come from the record itself.
    /// </summary>
    void Add(TDataType data);

    void Remove(TPrimaryKeyType primaryId, TSecondaryKeyType secondaryId);

    void RemoveIfPresent(TPrimaryKeyType primaryId, TSecondaryKeyType secondaryId);

    void Set(TDataType data);
}
