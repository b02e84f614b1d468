namespace Velduran;

/// <summary>The rooms of an act in one text, sorted by when they are drawn.</summary>
sealed class JsonActInfo
{
    public JsonRoomModel StartBucket = new(), ABucket = new(), BBucket = new(), CBucket = new();
    public JsonRoomModel ChessBucket = new(), BossBucket = new(), AngelBucket = new();

    /// <summary>Copies of all that can follow the start.</summary>
    public List<RoomModel> GetAllRoom() =>
        [.. new[] { ABucket, BBucket, CBucket, ChessBucket, BossBucket, AngelBucket }.SelectMany(bucket => bucket._RoomModels).Select(room => room.Clone())];
}

sealed class JsonRoomModel
{
    public List<RoomModel> _RoomModels = [];
}
