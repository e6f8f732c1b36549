package com.amazonaws.regions;

// The names of places where a storage can stand.
public enum Regions {
    US_EAST_1
}
