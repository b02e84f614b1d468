namespace Velduran;

/// <summary>The gods whose favour can be won with advertisements.</summary>
enum FavourType { midas, kratos, hestia, vip }
